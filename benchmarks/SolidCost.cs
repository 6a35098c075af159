/*
 * Times two ways of handling the same cube many times over: a loop that transforms its corners
 * into an array, and a combiner that drops its meshes and takes them in again. Show prepares the
 * shared array, ids and combiner, and Cost.Of runs both local functions on them. The loop is the
 * baseline.
 */
using System.Numerics;

namespace Benchmarks;

/// <summary>What it takes to make one model of many, beside a plain loop that moves the same corners.</summary>
static class SolidCost
{
    const int Models = 1000;

    public static void Show()
    {
        using var game = new FreshGame();
        var (cube, place) = (Solids.Cube(), Matrix4x4.CreateRotationY(1));
        var combiner = new SceneObject("models").Add(new MeshCombiner { AutoApply = false, ApplyWorldToLocalMatrix = false });
        var ids = new MergedMeshID[Models];
        // Allocated once outside the measured code; MoveAll starts again at index 0 and overwrites
        // it.
        var moved = new ModelVertex[Models * cube.Vertices.Count];
        var costs = Cost.Of(turns: 100, calls: 1, MoveAll, MergeAll);
        Report.Title($"Merging {Models} models of {cube.Vertices.Count} corners, as a share of moving these");
        Report.Line("moving them one by one", costs[0].Milliseconds, costs[0].Milliseconds);
        Report.Line("taking all out and merging them anew", costs[1].Milliseconds, costs[0].Milliseconds, limit: 6);

        void MoveAll()
        {
            int next = 0;
            for (int i = 0; i < Models; i++)
                foreach (var corner in cube.Vertices)
                    moved[next++] = corner with
                    {
                        Position = Vector3.Transform(corner.Position, place),
                        Normal = Vector3.TransformNormal(corner.Normal, place),
                    };
        }

        void MergeAll()
        {
            // Takes out the meshes of the previous call, so the combiner does not grow from turn
            // to turn.
            foreach (var id in ids) combiner.EnqueueMeshRemoval(id);
            for (int i = 0; i < Models; i++) ids[i] = combiner.EnqueueMesh(Material.Sprite, cube, place);
            combiner.Apply();
        }
    }
}
