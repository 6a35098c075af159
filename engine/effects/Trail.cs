using System.Numerics;

namespace Engine;

/// <summary>Draws a trail behind a moving object, along the path of its pivot.</summary>
public sealed class Trail : Graphic
{
    /// <summary>
    /// The minimum distance between two points of the trail, in units of the 720 × 1280 layout. An object that stands still adds no points,
    /// so its trail disappears.
    /// </summary>
    const float MinDistance = 1;

    readonly List<(Vector2 Position, float Age)> _points = []; // from the oldest to the newest

    public Trail() => CatchesPointer = false;

    /// <summary>The sprite that is stretched along the trail. Its lower edge is at the moving object.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>The colours of the trail, beginning at the moving object.</summary>
    public Gradient Colors { get; set; } = new(Color.White);

    public float Width { get; set; } = 40;

    /// <summary>How long the trail shows each point of the path, in seconds.</summary>
    public float Seconds { get; set; } = 0.15f;

    /// <summary>Whether the moving object extends the trail. If not, the trail gets shorter and disappears.</summary>
    public bool IsEmitting { get; set; } = true;

    internal override Matrix3x2 ToWorld => Matrix3x2.Identity;

    protected internal override void OnLateFrame()
    {
        float seconds = Run.Clock.Delta;
        if (seconds == 0) return;
        int old = 0;
        for (int i = 0; i < _points.Count; i++)
        {
            _points[i] = _points[i] with { Age = _points[i].Age + seconds };
            if (_points[i].Age > Seconds) old++;
        }
        _points.RemoveRange(0, old);
        if (IsEmitting)
        {
            var position = new Vector2(Object.Position.X, Object.Position.Y);
            if (_points.Count == 0 || Vector2.Distance(position, _points[^1].Position) >= MinDistance) _points.Add((position, 0));
        }
        Rebuild();
    }

    protected internal override void OnDisabled()
    {
        _points.Clear();
        Rebuild();
    }

    protected override void Build(Mesh mesh, Area area)
    {
        if (_points.Count < 2) return;
        var sprite = Sprite ?? Sprite.White;
        var corners = mesh.Add(sprite.Texture, Material ?? Material.Sprite, _points.Count - 1);
        for (int i = 0; i < _points.Count; i++)
        {
            var (left, right) = Edges(i, sprite.Uv);
            if (i > 0) (corners[4 * i - 2], corners[4 * i - 1]) = (right, left);
            if (4 * i < corners.Length) (corners[4 * i], corners[4 * i + 1]) = (left, right);
        }
    }

    (Vertex Left, Vertex Right) Edges(int point, Area uv)
    {
        var direction = _points[Math.Min(point + 1, _points.Count - 1)].Position - _points[Math.Max(point - 1, 0)].Position;
        var across = direction == Vector2.Zero ? Vector2.Zero : Vector2.Normalize(new(direction.Y, -direction.X)) * Width * Object.WorldScale.X / 2;
        var (position, age) = _points[point];
        float fraction = age / Seconds, row = float.Lerp(uv.Bottom, uv.Top, fraction);
        var corner = new Vertex { Color = Colors.At(fraction) * Color, Effect = new Effect(0, 0, additive: IsAdditive) };
        return (
            corner with { Position = position - across, Uv = new(uv.Left, row) },
            corner with { Position = position + across, Uv = new(uv.Right, row) });
    }
}
