using System.Numerics;

namespace Framework;

/// <summary>Moves the component's object from point to point.</summary>
public sealed class PointsMove : UpdateInEditorCore
{
    /// <summary>
    /// The index that stands for the object's position before the movement. The points to which the object moves have the indices from 0.
    /// </summary>
    const int Start = -1;

    readonly List<Vector3> _added = [];
    int _last = Start, _next;
    float _distance;
    bool _hasEnded;
    Vector3 _start;

    /// <summary>
    /// Raised when the object starts to move to another point. The argument is the vector from its last point to the new one.
    /// </summary>
    public event Action<Vector3>? DIRECTION_CHANGE;

    /// <summary>
    /// The objects to whose positions this component moves its own object, one after another. They can move during the animation.
    /// </summary>
    public required IReadOnlyList<SceneObject> Positions { get; set; }

    /// <summary>The speed in world units per second.</summary>
    public required float Speed { get; set; }

    /// <summary>Whether to continue with the first point after the last one.</summary>
    public bool Loop { get; set; }
    public int IndexStart { get; set; }

    /// <summary>Whether the object starts at its first point. Otherwise it moves there from its present position.</summary>
    public bool FirstPositionSet { get; set; }

    int Count => Positions.Count + _added.Count;

    /// <summary>
    /// Adds a position in the world after all other points. If the object has already reached the end, it stays there until
    /// <see cref="Reset"/>.
    /// </summary>
    public void AddPosition(Vector3 position) => _added.Add(position);

    /// <summary>Restarts the movement with the point <see cref="IndexStart"/>.</summary>
    public void Reset()
    {
        (_last, _next, _distance, _start) = (Start, IndexStart, 0, Object.Position);
        _hasEnded = _next >= Count;
        if (_hasEnded) return;
        if (FirstPositionSet)
        {
            Object.Position = PointAt(_next);
            AdvanceToNextPoint();
        }
        else
        {
            ReportDirection();
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Reset();
    }

    /// <summary>Moves the object. Ends early if a listener disables this component.</summary>
    protected override void OnUpdate()
    {
        _distance += Speed * GetDeltaTime();
        for (int left = 2 * Count; left > 0 && !_hasEnded && IsActiveAndEnabled; left--)
        {
            if (left == Count) _distance = _distance % GetRoundLength() is > 0 and var rest ? rest : 0; // skips complete rounds through all points
            Vector3 from = PointAt(_last), way = PointAt(_next) - from;
            float length = way.Length();
            Object.Position = _distance < length ? from + way * (_distance / length) : from + way;
            if (_distance < length) return;
            _distance -= length;
            AdvanceToNextPoint();
        }
    }

    float GetRoundLength()
    {
        float length = 0;
        for (int i = 0; i < Count; i++) length += Vector3.Distance(PointAt(i), PointAt((i + 1) % Count));
        return length;
    }

    void AdvanceToNextPoint()
    {
        _last = _next++;
        if (Loop) _next %= Count;
        _hasEnded = _next >= Count;
        if (!_hasEnded) ReportDirection();
    }

    void ReportDirection() => DIRECTION_CHANGE?.Invoke(PointAt(_next) - PointAt(_last));

    Vector3 PointAt(int index)
    {
        if (index == Start) return _start;
        return index < Positions.Count ? Positions[index].Position : _added[index - Positions.Count];
    }
}
