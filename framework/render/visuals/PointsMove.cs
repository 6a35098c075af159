using System.Numerics;

namespace Framework;

/// <summary>Leads its object from point to point.</summary>
public sealed class PointsMove : UpdateInEditorCore
{
    /// <summary>Before the first point: where the object stood.</summary>
    const int Start = -1;

    readonly List<Vector3> _added = [];
    int _last = Start, _next;
    float _gone;
    bool _hasEnded;
    Vector3 _start;

    /// <summary>From the point before to the one that it goes to from now on.</summary>
    public event Action<Vector3>? DIRECTION_CHANGE;

    /// <summary>The points that it goes through. They may move themselves.</summary>
    public required IReadOnlyList<SceneObject> Positions { get; set; }

    /// <summary>Units of the world in a second.</summary>
    public required float Speed { get; set; }

    /// <summary>Goes on at the first point after the last.</summary>
    public bool Loop { get; set; }
    public int IndexStart { get; set; }

    /// <summary>Stands on the first of its points from the start. Else it goes there from where it is.</summary>
    public bool FirstPositionSet { get; set; }

    int Count => Positions.Count + _added.Count;

    /// <summary>One more point in the world, behind all others. Who has come to the end stays there until <see cref="Reset"/>.</summary>
    public void AddPosition(Vector3 position) => _added.Add(position);

    /// <summary>Begins anew with its first point.</summary>
    public void Reset()
    {
        (_last, _next, _gone, _start) = (Start, IndexStart, 0, Object.Position);
        _hasEnded = _next >= Count;
        if (_hasEnded) return;
        if (FirstPositionSet)
        {
            Object.Position = PointAt(_next);
            GoOn();
        }
        else
        {
            Turn();
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Reset();
    }

    /// <summary>Whoever hears of a new direction may switch it off.</summary>
    protected override void OnUpdate()
    {
        _gone += Speed * GetDeltaTime();
        for (int left = 2 * Count; left > 0 && !_hasEnded && IsActiveAndEnabled; left--)
        {
            if (left == Count) _gone = _gone % GetRound() is > 0 and var rest ? rest : 0; // whole rounds lead nowhere
            Vector3 from = PointAt(_last), way = PointAt(_next) - from;
            float length = way.Length();
            Object.Position = _gone < length ? from + way * (_gone / length) : from + way;
            if (_gone < length) return;
            _gone -= length;
            GoOn();
        }
    }

    float GetRound()
    {
        float length = 0;
        for (int i = 0; i < Count; i++) length += Vector3.Distance(PointAt(i), PointAt((i + 1) % Count));
        return length;
    }

    void GoOn()
    {
        _last = _next++;
        if (Loop) _next %= Count;
        _hasEnded = _next >= Count;
        if (!_hasEnded) Turn();
    }

    void Turn() => DIRECTION_CHANGE?.Invoke(PointAt(_next) - PointAt(_last));

    Vector3 PointAt(int index)
    {
        if (index == Start) return _start;
        return index < Positions.Count ? Positions[index].Position : _added[index - Positions.Count];
    }
}
