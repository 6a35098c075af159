namespace Game;

/// <summary>A gate over the track that plays an animation when a unit passes through it.</summary>
public sealed class RunnerGate : AAutoGameModeBehaviour
{
    /// <summary>The animator trigger that is set when a unit passes the gate.</summary>
    public const string Trigger = "Passed";

    bool _isOccupied;

    public required Animator Animator { get; init; }

    /// <summary>The distance from the gate within which a unit counts as passing. Multiplied by the scale of the gate.</summary>
    public float Reach { get; init; } = 30;

    protected override void OnFrame()
    {
        bool wasOccupied = _isOccupied;
        _isOccupied = GameMode.OrNull()?.EarningArea.OrNull()?.IsAnyUnitNear(Object.Position, Reach * Object.WorldScale.X) == true;
        if (_isOccupied && !wasOccupied) Animator.Trigger(Trigger);
    }
}
