using System.Numerics;

namespace Engine;

/// <summary>
/// A point through which a spline runs. Despite its name, <paramref name="Direction"/> is a position: that of the Bézier control point
/// after this node. The control point before the node is on the opposite side, at the same distance from the node.
/// </summary>
public readonly record struct SplineNode(Vector3 Position, Vector3 Direction);

/// <summary>
/// A position on a path, and the direction of the path there. <see cref="Spline.At"/> returns both in the local coordinates of the object
/// with the <see cref="Spline"/> component.
/// </summary>
public readonly record struct SplinePoint(Vector3 Position, Vector3 Tangent)
{
    /// <summary>Cancels out the rotation (90°, 0°, 180°) by which <see cref="Orientation"/> is multiplied for flat images.</summary>
    static readonly Quaternion WithoutTopViewRotation = Quaternion.Inverse(Angles.ToRotation(new(90, 0, 180)));

    /// <summary>
    /// The rotation of a model that faces along the path at this point, with its top towards the player. To rotate a flat image whose front
    /// is at the bottom, multiply this by the rotation (90°, 0°, 180°).
    /// </summary>
    public Quaternion Orientation =>
        Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(Tangent.X, -Tangent.Y)) * WithoutTopViewRotation;
}

/// <summary>A curved path through a list of nodes. It is closed if the last node has the same position as the first.</summary>
public sealed class Spline : Component
{
    /// <summary>The number of straight pieces that form the path from one <see cref="SplineNode"/> to the next.</summary>
    const int PiecesPerNode = 64;

    /// <summary>
    /// Points of the path that are closer together than this are merged. Such points occur at nodes that are close to their control points.
    /// </summary>
    const float MinDistance = 1e-3f;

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

    /// <summary>Returns the position at this distance from the start, measured along the path.</summary>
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

    /// <summary>
    /// Divides the path into short straight pieces, and stores how far each is from the start. Does nothing if the nodes have not changed.
    /// </summary>
    void Measure()
    {
        if (!_stale) return;
        _stale = false;
        _points.Clear();
        _distances.Clear();
        if (_nodes.Count > 0) AddPoint(_nodes[0].Position);
        for (int i = 1; i < _nodes.Count; i++)
            for (int piece = 1; piece <= PiecesPerNode; piece++) AddPoint(Interpolate(_nodes[i - 1], _nodes[i], piece / (float)PiecesPerNode));

        bool isClosed = _points.Count > 2 && Vector3.Distance(_points[0].Position, _points[^1].Position) < MinDistance;
        for (int i = 0; i < _points.Count; i++)
        {
            var before = _points[i > 0 ? i - 1 : isClosed ? _points.Count - 2 : 0].Position;
            var after = _points[i < _points.Count - 1 ? i + 1 : isClosed ? 1 : i].Position;
            _points[i] = _points[i] with { Tangent = Direction(after - before, _points[Math.Max(i - 1, 0)].Tangent) };
        }
    }

    void AddPoint(Vector3 position)
    {
        float step = _points.Count == 0 ? 0 : Vector3.Distance(_points[^1].Position, position);
        if (_points.Count > 0 && step < MinDistance) return;
        _distances.Add(_points.Count == 0 ? 0 : _distances[^1] + step);
        _points.Add(new(position, Vector3.UnitX));
    }

    static Vector3 Interpolate(SplineNode from, SplineNode to, float t)
    {
        float rest = 1 - t;
        var incoming = 2 * to.Position - to.Direction;
        return rest * rest * rest * from.Position + 3 * rest * rest * t * from.Direction
            + 3 * rest * t * t * incoming + t * t * t * to.Position;
    }

    /// <summary>
    /// Returns the direction of <paramref name="step"/>, with a length of 1, or <paramref name="fallback"/> if the step has almost no
    /// length.
    /// </summary>
    static Vector3 Direction(Vector3 step, Vector3 fallback) =>
        step.LengthSquared() > MinDistance * MinDistance ? Vector3.Normalize(step) : fallback;
}
