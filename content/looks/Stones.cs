using System.Numerics;
using Engine;
using Framework.Render.MeshMerge;
using Framework.Render.Visuals;

namespace Content.Looks;

/// <summary>Diamonds as solid things. While they stand still they pass for the drawn ones.</summary>
public static class Stones
{
    const int Sides = 8;

    /// <summary>Dark for outlines beside white for what stands in the light.</summary>
    static readonly Sprite InkAndWhite = Picture(2, 1, (x, _) => x == 0 ? Colors.Ink : Colors.White);
    static readonly MeshUVModification Inked = new(Vector2.Zero, new(0.25f, 0.5f)), Lit = new(Vector2.Zero, new(0.75f, 0.5f));

    /// <summary>Bright above, dark at the lower right, with hard edges as in all drawings.</summary>
    static readonly Sprite Light = Picture(64, 64, (x, y) => (y < 32, x) switch
    {
        (true, < 24) => Color.Of(0x6FEBFF),
        (true, < 40) => Color.Of(0xC9FBFF),
        (true, _) => Color.Of(0x22C1F2),
        (false, < 24) => Color.Of(0x22C1F2),
        (false, < 40) => Color.Of(0x6FEBFF),
        (false, _) => Color.Of(0x1285D8),
    });

    public static Material Diamond { get; } = Material.Solid(Light, InkAndWhite);

    /// <summary>Three, as in <see cref="Sprites.DiamondsFew"/>.</summary>
    public static CanvasMeshRenderer Few(Rect rect, out SceneObject[] stones)
    {
        const float outline = 5;
        // Half of the area is 1. The nearest comes last.
        ReadOnlySpan<(float X, float Y, float Size)> places = [(-0.47f, -0.215f, 0.41f), (0.47f, -0.215f, 0.41f), (0, 0.31f, 0.54f)];
        var (root, shape) = (new SceneObject("Stones"), Shape());
        stones = new SceneObject[places.Length];
        for (int i = 0; i < places.Length; i++)
        {
            var (x, y, size) = places[i];
            var combiner = new MeshCombiner { AutoApply = false, ApplyWorldToLocalMatrix = false };
            root.Add(stones[i] = new SceneObject("Stone", Rect.Centre(0, 0, x, y)) { combiner });
            stones[i].LocalScale = new(size);
            // Mirrored it shows its inner sides: only what looks out from behind the stone is seen.
            float larger = 1 + outline / (size * rect.Size.X / 2);
            combiner.EnqueueMesh(Diamond, shape, Matrix4x4.CreateScale(-larger, larger, larger), Inked);
            combiner.EnqueueMesh(Diamond, shape, Matrix4x4.Identity, Lit);
            combiner.Apply();
        }
        var picture = new CanvasMeshRenderer { CatchesPointer = false, EulerRotation = new(-6, 0, 0), RootTransform = root };
        _ = new SceneObject("Picture", rect) { picture, root };
        return picture;
    }

    /// <summary>One flat side looks to the front.</summary>
    public static Model Shape()
    {
        const float table = 0.6f, tableRadius = 0.53f, tip = -1.13f;
        var shape = new Model();
        Span<Vector3> top = stackalloc Vector3[Sides];
        for (int i = 0; i < Sides; i++)
        {
            top[^(i + 1)] = At(i, tableRadius, table);
            shape.AddSide(At(i, 1, 0), At(i, tableRadius, table), At(i + 1, tableRadius, table), At(i + 1, 1, 0));
            shape.AddSide(At(i, 1, 0), At(i + 1, 1, 0), new(0, tip, 0));
        }
        shape.AddSide(top);
        return shape;

        // Round the stone from the left end of its front side on. The radius is that of the middles of the sides.
        static Vector3 At(int corner, float radius, float height)
        {
            var (sin, cos) = MathF.SinCos((corner - 0.5f) * MathF.Tau / Sides);
            return new Vector3(sin * radius, 0, -cos * radius) / MathF.Cos(MathF.PI / Sides) + new Vector3(0, height, 0);
        }
    }

    static Sprite Picture(int width, int height, Func<int, int, Color> color) => new(
        new PixelTexture(width, height, Sampling.Smooth, () => [.. Enumerable.Range(0, width * height).Select(i => (Rgba)color(i % width, i / width))]),
        new(0, 1, 1, 0), new(width, height));
}
