using System.Numerics;

namespace Engine;

/// <summary>A band that follows its object's pivot through the world. Drawn at the object's place in the order.</summary>
public sealed class Trail : Graphic
{
    const float Step = 1; // a new point only after this way, so that a band at rest runs out

    readonly List<(Vector2 Position, float Age)> _points = []; // the oldest first

    public Trail() => CatchesPointer = false;

    /// <summary>Lies along the band, its lower edge at the object.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>From the object to the end of the band.</summary>
    public Gradient Colors { get; set; } = new(Color.White);

    public float Width { get; set; } = 40;

    /// <summary>The band is as long as the way of this many seconds.</summary>
    public float Seconds { get; set; } = 0.15f;

    /// <summary>Switched off, the band runs out.</summary>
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
            var here = new Vector2(Object.Position.X, Object.Position.Y);
            if (_points.Count == 0 || Vector2.Distance(here, _points[^1].Position) >= Step) _points.Add((here, 0));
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
        var way = _points[Math.Min(point + 1, _points.Count - 1)].Position - _points[Math.Max(point - 1, 0)].Position;
        var across = way == Vector2.Zero ? Vector2.Zero : Vector2.Normalize(new(way.Y, -way.X)) * Width * Object.WorldScale.X / 2;
        var (position, age) = _points[point];
        float fraction = age / Seconds, row = float.Lerp(uv.Bottom, uv.Top, fraction);
        var corner = new Vertex { Color = Colors.At(fraction) * Color, Effect = new Effect(0, 0, additive: IsAdditive) };
        return (
            corner with { Position = position - across, Uv = new(uv.Left, row) },
            corner with { Position = position + across, Uv = new(uv.Right, row) });
    }
}
