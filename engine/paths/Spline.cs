using System.Numerics;

namespace Engine;

/// <summary>A point that a spline runs through, and the end of its outgoing handle. The incoming handle mirrors that.</summary>
public readonly record struct SplineNode(Vector3 Position, Vector3 Direction);

/// <summary>A place on a spline, in the space of its object.</summary>
public readonly record struct SplinePoint(Vector3 Position, Vector3 Tangent)
{
    /// <summary>How top views lie in their pictures.</summary>
    static readonly Quaternion FromTopView = Quaternion.Inverse(Angles.ToRotation(new(90, 0, 180)));

    /// <summary>Ahead, with its top towards the player. Times the turn (90°, 0°, 180°) a top view lies flat, lower edge ahead.</summary>
    public Quaternion Orientation =>
        Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(Tangent.X, -Tangent.Y)) * FromTopView;
}

/// <summary>A flat path through nodes. It is closed when the last node equals the first.</summary>
public sealed class Spline : Component
{
    /// <summary>Enough that nobody sees straight pieces in a corner.</summary>
    const int PiecesPerNode = 64;

    /// <summary>Nodes with short handles crowd their points.</summary>
    const float Shortest = 1e-3f;

    readonly List<SplineNode> _nodes = [];
    readonly List<SplinePoint> _points = [];
    readonly List<float> _distances = [];
    bool _stale;

    public int Count => _nodes.Count;

    public SplineNode this[int index]
    {
        get => _nodes[index];
        set => (_nodes[index], _stale) = (value, true);
    }

    public float Length
    {
        get
        {
            Measure();
            return _distances.Count == 0 ? 0 : _distances[^1];
        }
    }

    public void Add(SplineNode node)
    {
        _nodes.Add(node);
        _stale = true;
    }

    public void RemoveAt(int index)
    {
        _nodes.RemoveAt(index);
        _stale = true;
    }

    /// <summary>The place that far along the path: equal distances are equally far apart.</summary>
    public SplinePoint At(float distance)
    {
        Measure();
        if (_points.Count == 0) return default;
        int next = _distances.BinarySearch(distance);
        if (next < 0) next = ~next;
        if (next == 0) return _points[0];
        if (next == _points.Count) return _points[^1];

        float fraction = (distance - _distances[next - 1]) / (_distances[next] - _distances[next - 1]);
        var (from, to) = (_points[next - 1], _points[next]);
        return new(Vector3.Lerp(from.Position, to.Position, fraction), Direction(Vector3.Lerp(from.Tangent, to.Tangent, fraction), to.Tangent));
    }

    /// <summary>Cuts the path into short straight pieces, so that distances need no further reckoning.</summary>
    void Measure()
    {
        if (!_stale) return;
        _stale = false;
        _points.Clear();
        _distances.Clear();
        if (_nodes.Count > 0) AddPoint(_nodes[0].Position);
        for (int i = 1; i < _nodes.Count; i++)
            for (int piece = 1; piece <= PiecesPerNode; piece++) AddPoint(Between(_nodes[i - 1], _nodes[i], piece / (float)PiecesPerNode));

        bool isClosed = _points.Count > 2 && Vector3.Distance(_points[0].Position, _points[^1].Position) < Shortest;
        for (int i = 0; i < _points.Count; i++)
        {
            var before = _points[i > 0 ? i - 1 : isClosed ? _points.Count - 2 : 0].Position;
            var after = _points[i < _points.Count - 1 ? i + 1 : isClosed ? 1 : i].Position;
            _points[i] = _points[i] with { Tangent = Direction(after - before, _points[Math.Max(i - 1, 0)].Tangent) };
        }
    }

    void AddPoint(Vector3 position)
    {
        float way = _points.Count == 0 ? 0 : Vector3.Distance(_points[^1].Position, position);
        if (_points.Count > 0 && way < Shortest) return;
        _distances.Add(_points.Count == 0 ? 0 : _distances[^1] + way);
        _points.Add(new(position, Vector3.UnitX));
    }

    static Vector3 Between(SplineNode from, SplineNode to, float t)
    {
        float rest = 1 - t;
        var incoming = 2 * to.Position - to.Direction;
        return rest * rest * rest * from.Position + 3 * rest * rest * t * from.Direction
            + 3 * rest * t * t * incoming + t * t * t * to.Position;
    }

    /// <summary>Where a path turns on the spot there is no way to go by.</summary>
    static Vector3 Direction(Vector3 way, Vector3 otherwise) =>
        way.LengthSquared() > Shortest * Shortest ? Vector3.Normalize(way) : otherwise;
}
