using System.Numerics;

namespace Content;

/// <summary>Three-dimensional models and their materials.</summary>
public static class Solids
{
    const int Sides = 8;

    /// <summary>A texture with two pixels: a dark one for the outlines of models, and a white one for surfaces that are lit.</summary>
    static readonly Sprite InkAndWhite = Draw(2, 1, static (x, _) => x == 0 ? Colors.Ink : Colors.White);
    static readonly MeshUVModification Inked = new(Vector2.Zero, new(0.25f, 0.5f)), Lit = new(Vector2.Zero, new(0.75f, 0.5f));

    public static Material Diamond { get; } = Material.Solid(Light(0x6FEBFF, 0xC9FBFF, 0x22C1F2, 0x22C1F2, 0x6FEBFF, 0x1285D8), InkAndWhite);
    public static Material Gold { get; } = Material.Solid(Light(0xFFE36B, 0xFFF3B0, 0xFFD24A, 0xFFC928, 0xFFD24A, 0xF08C00));

    /// <summary>The light map for models with a colour or texture of their own.</summary>
    public static Sprite Daylight { get; } = Light(0xF4F4F4, 0xFFFFFF, 0xE8E8E8, 0xC8C8C8, 0xD8D8D8, 0xA0A0A0);
    public static Material Plain { get; } = Material.Solid(Daylight);

    /// <summary>
    /// Creates a picture of three diamonds, which looks like <see cref="Sprites.DiamondsFew"/> but consists of 3D models.
    /// </summary>
    public static CanvasMeshRenderer Diamonds(Rect rect, out SceneObject[] stones)
    {
        const float outline = 5;
        // The positions of the diamonds, relative to the centre of the picture. A distance of 1 is half of the picture's width. The last
        // diamond is drawn in front of the others.
        ReadOnlySpan<(float X, float Y, float Size)> stonePositions = [(-0.47f, -0.215f, 0.41f), (0.47f, -0.215f, 0.41f), (0, 0.31f, 0.54f)];
        var (root, shape) = (new SceneObject("Stones"), Stone());
        stones = new SceneObject[stonePositions.Length];
        for (int i = 0; i < stonePositions.Length; i++)
        {
            var (x, y, size) = stonePositions[i];
            var combiner = new MeshCombiner { AutoApply = false, ApplyWorldToLocalMatrix = false };
            root.Add(stones[i] = new SceneObject("Stone", Rect.Centre(0, 0, x, y)) { combiner });
            stones[i].LocalScale = new(size);
            AddStone(combiner, shape, Matrix4x4.Identity, outline / (size * rect.Size.X / 2));
            combiner.Apply();
        }
        var picture = new CanvasMeshRenderer { CatchesPointer = false, EulerRotation = new(-6, 0, 0), RootTransform = root };
        _ = new SceneObject("Picture", rect) { picture, root };
        return picture;
    }

    /// <summary>Adds a stone with a dark outline to the combined mesh.</summary>
    /// <param name="outline">The width of the outline, as a fraction of the stone's radius.</param>
    public static MergedMeshID[] AddStone(MeshCombiner combiner, Model shape, in Matrix4x4 transform, float outline)
    {
        // The outline is a larger, dark copy of the gemstone. The negative scale turns this copy inside out, so that only the surfaces on
        // its far side are drawn. Those on its near side would cover the gemstone.
        float larger = 1 + outline;
        return
        [
            combiner.EnqueueMesh(Diamond, shape, Matrix4x4.CreateScale(-larger, larger, larger) * transform, Inked),
            combiner.EnqueueMesh(Diamond, shape, transform, Lit),
        ];
    }

    /// <summary>Creates the model of a cut gemstone. One of its flat sides faces the front.</summary>
    public static Model Stone()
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

        // Returns a corner of the gemstone's octagonal cross-section at a height. The radius is measured to the middle of a side.
        static Vector3 At(int corner, float radius, float height)
        {
            var (sin, cos) = MathF.SinCos((corner - 0.5f) * MathF.Tau / Sides);
            return new Vector3(sin * radius, 0, -cos * radius) / MathF.Cos(MathF.PI / Sides) + new Vector3(0, height, 0);
        }
    }

    /// <summary>Creates the model of a cube that reaches from -1 to 1 on each axis.</summary>
    public static Model Cube()
    {
        var cube = new Model();
        foreach (var turn in (Vector3[])[new(0, 0, 0), new(0, 90, 0), new(0, 180, 0), new(0, 270, 0), new(90, 0, 0), new(-90, 0, 0)])
        {
            var to = Angles.ToRotation(turn);
            cube.AddSide(At(-1, -1), At(-1, 1), At(1, 1), At(1, -1));

            Vector3 At(float x, float y) => Vector3.Transform(new(x, y, -1), to);
        }
        return cube;
    }

    /// <summary>
    /// Creates a light map from two rows of three colours. The first row is for surfaces that face up, the second for surfaces that face
    /// down.
    /// </summary>
    static Sprite Light(params uint[] colors) => Draw(64, 64, (x, y) => Color.FromRgb(colors[(y < 32 ? 0 : 3) + (x < 24 ? 0 : x < 40 ? 1 : 2)]));

    static Sprite Draw(int width, int height, Func<int, int, Color> color) => new(
        new PixelTexture(width, height, Sampling.Smooth, () => [.. Enumerable.Range(0, width * height).Select(i => (Rgba)color(i % width, i / width))]),
        new(0, 1, 1, 0), new(width, height));
}
