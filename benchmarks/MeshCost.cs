/*
 * Times two ways of handling the same 1000 rotated cubes: computing every vertex into an array,
 * and replacing all cubes in one combiner. The report divides the second time by the first. The
 * ids array carries state from one merge to the next.
 */
using System.Numerics;

namespace Benchmarks;

/// <summary>Measures how much longer it takes to merge models into one mesh than to only transform their vertices.</summary>
static class MeshCost
{
    const int Models = 1000;

    public static void Show()
    {
        using var game = new FreshGame();
        var (cube, transform) = (Solids.Cube(), Matrix4x4.CreateRotationY(1));
        var combiner = new SceneObject("models").Add(new MeshCombiner { AutoApply = false, ApplyWorldToLocalMatrix = false });
        var ids = new MergedMeshID[Models];
        var transformed = new ModelVertex[Models * cube.Vertices.Count];
        var costs = Cost.Of(turns: 100, calls: 1, TransformAll, MergeAll);
        Report.Title($"Merging {Models} models of {cube.Vertices.Count} vertices, as a share of transforming these");
        Report.Line("transforming them one by one", costs[0].Milliseconds, costs[0].Milliseconds);
        Report.Line("removing and merging all models", costs[1].Milliseconds, costs[0].Milliseconds, limit: 6);

        void TransformAll()
        {
            int next = 0;
            for (int i = 0; i < Models; i++)
                foreach (var vertex in cube.Vertices)
                    transformed[next++] = vertex with
                    {
                        Position = Vector3.Transform(vertex.Position, transform),
                        Normal = Vector3.TransformNormal(vertex.Normal, transform),
                    };
        }

        void MergeAll()
        {
            // Takes out what the previous call put in, so the models do not pile up over the
            // turns. In the first call, ids still holds default values.
            foreach (var id in ids) combiner.EnqueueMeshRemoval(id);
            for (int i = 0; i < Models; i++) ids[i] = combiner.EnqueueMesh(Material.Sprite, cube, transform);
            // AutoApply is off, so the queued removals and additions wait for this call, which
            // belongs to the measured time.
            combiner.Apply();
        }
    }
}
