/*
 * Shows four ways to draw 3D models on a canvas: merged cubes that hop on bones, cubes that differ
 * in colour, one mesh from a provider, and a template rendered by a provider. Build places the
 * pictures, and the two Picture overloads connect a CanvasMeshRenderer either to a root of models
 * or to a provider. Hopping has to merge its cubes before it animates them, because the bones come
 * out of the merge.
 */
using System.Numerics;

namespace Content;

public static class LivingCubes
{
    /// <summary>
    /// Three stacked cubes, listed as height, size and turn. The numbers fit a cube that reaches
    /// one unit each way: 0.6 - 0.2 and 0.12 + 0.28 are both 0.4, so the upper two touch. No
    /// material is set, as the provider brings its own.
    /// </summary>
    static readonly Template Tower = new(static () =>
    {
        var tower = new SceneObject("Tower");
        foreach (var (y, size, turn) in (ReadOnlySpan<(float, float, float)>)[(0.6f, 0.2f, 70), (0.12f, 0.28f, 20), (-0.52f, 0.36f, 40)])
            tower.Add(Cube(new(0, y, 0), size, turn));
        return tower;
    });

    public static readonly Asset<Exhibit> Exhibit = new(() => new()
    {
        Number = 2,
        Title = "Merged and still alive",
        Template = new(Build),
        Moves = true,
    });

    static SceneObject Build() => new("Exhibit", Rect.Fill())
    {
        Picture(Rect.FromTopLeft(50, 10, 500, 500), Hopping(), scale: 0.88f),
        Picture(Rect.FromTopLeft(0, 520, 600, 130), OfManyColors()),
        Picture(Rect.FromTopLeft(90, 670, 160, 160), new CanvasMeshProvider { Mesh = Solids.Stone(), Material = Solids.Gold }),
        Picture(Rect.FromTopLeft(350, 670, 160, 160), new CanvasMultiMeshProvider { TemplateToRender = Tower, Material = Solids.Plain }),
    };

    /// <summary>Creates a picture of 3D models for a canvas. The models are seen from a little above.</summary>
    static SceneObject Picture(Rect rect, SceneObject models, float scale = 1) =>
        new("Picture", rect) { models, new CanvasMeshRenderer { EulerRotation = new(-25, 0, 0), ExplicitScale = scale, RootTransform = models } };

    /// <summary>
    /// Needs no root transform, since the mesh comes from the provider, which is added to the
    /// picture and also listed in MeshProviders.
    /// </summary>
    static SceneObject Picture(Rect rect, ACanvasMeshProvider provider) =>
        new("Picture", rect) { provider, new CanvasMeshRenderer { EulerRotation = new(-25, 0, 0), MeshProviders = [provider] } };

    static SceneObject Cube(Vector3 position, float size, float turn, Material? material = null)
    {
        var cube = new SceneObject("Cube") { new ModelFilter { SharedModel = Solids.Cube() }, new ModelRenderer { SharedMaterial = material } };
        (cube.LocalPosition, cube.LocalScale, cube.LocalAngles) = (position, new(size), new(0, turn, 0));
        return cube;
    }

    /// <summary>
    /// Creates 27 cubes that are merged into one model. Each cube has a bone of its own, so that the cubes can still hop one after the
    /// other.
    /// </summary>
    static SceneObject Hopping()
    {
        const float apart = 0.42f, above = 0.6f, height = 0.2f, next = 0.08f, up = 0.2f;
        var cubes = new SceneObject("Cubes") { LocalAngles = new(0, 35, 0) };
        // Splits the index into three digits, each shifted by -1 to centre the block. For i = 14,
        // x is 0.42 * (2 - 1) = 0.42, while y and z are 0.
        for (int i = 0; i < 27; i++) cubes.Add(Cube(new(apart * (i % 3 - 1), above * (i / 9 - 1), apart * (i / 3 % 3 - 1)), 0.17f, 0, Solids.Gold));
        var merged = cubes.Add(new MergedMesh());
        merged.MergeChildren(OnMergeAction.DeactivateParentObject);

        // Single throws unless the merge made exactly one container. The cubes all use the gold
        // material.
        var bones = merged.Containers.Single().Bones;
        // With 27 bones the clip lasts 2.56 seconds. The last hop runs from 2.08 to 2.48, so it
        // ends before the loop starts again.
        var hops = new Clip(next * bones.Count + 2 * up, loop: true);
        for (int i = 0; i < bones.Count; i++)
        {
            // Declared inside the loop, so that each lift captures a bone of its own.
            var (bone, start) = (bones[i], next * i);
            // Replaces the whole position, so a bone has to rest at 0 sideways, or the first hop
            // would shift it.
            Action<float> lift = y => bone.LocalPosition = new(0, y, 0);
            hops.Move(lift, 0, height, start, start + up, Eases.OutQuad).Move(lift, height, 0, start + up, start + 2 * up, Eases.InQuad);
        }
        return new("World") { cubes, new Animator().With(new State("Hop", hops)) };
    }

    /// <summary>Creates cubes that share one material although each has its own colour.</summary>
    static SceneObject OfManyColors()
    {
        var cubes = new SceneObject("World");
        for (int i = 0; i < 5; i++)
        {
            // Centres the row on 0: x runs from -3.4 to 3.4.
            var cube = Cube(new(1.7f * (i - 2), 0, 0), 0.36f, 35, Solids.Plain);
            cube.Add(new InitCube());
            cubes.Add(cube);
        }
        return cubes;
    }
}
