using System.Numerics;

namespace Framework;

/// <summary>Leads its object from point to point.</summary>
public sealed class PointsMove : Component
{
    int _next;
    float _gone;
    SceneObject? _last;
    Vector3 _start;

    /// <summary>From the point before to the one that it goes to from now on.</summary>
    public event Action<Vector3>? DIRECTION_CHANGE;

    /// <summary>The points that it goes through. They may move themselves.</summary>
    public required IReadOnlyList<SceneObject> Positions { get; init; }

    /// <summary>Units of the world in a second.</summary>
    public required float Speed { get; init; }

    /// <summary>Goes on at the first point after the last.</summary>
    public bool Loop { get; init; }
    public int IndexStart { get; init; }

    /// <summary>Stands on the first of its points from the start. Else it goes there from where it is.</summary>
    public bool FirstPositionSet { get; init; }

    protected override void OnEnabled()
    {
        (_next, _gone, _last, _start) = (IndexStart, 0, null, Object.Position);
        if (_next >= Positions.Count) return;
        if (FirstPositionSet)
        {
            Object.Position = Positions[_next].Position;
            GoOn();
        }
        else
        {
            DIRECTION_CHANGE?.Invoke(Positions[_next].Position - _start);
        }
    }

    protected override void OnFrame()
    {
        if (_next >= Positions.Count) return;
        Vector3 from = _last == null ? _start : _last.Position, way = Positions[_next].Position - from;
        float length = way.Length();
        _gone += Speed * Run.Clock.Delta;
        Object.Position = _gone < length ? from + way * (_gone / length) : from + way;
        if (_gone < length) return;
        _gone -= length;
        GoOn();
    }

    void GoOn()
    {
        _last = Positions[_next++];
        if (Loop) _next %= Positions.Count;
        if (_next < Positions.Count) DIRECTION_CHANGE?.Invoke(Positions[_next].Position - _last.Position);
    }
}
