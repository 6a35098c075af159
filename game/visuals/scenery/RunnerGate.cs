namespace Game;

/// <summary>A gate over the track that plays an animation when a unit passes through it.</summary>
public sealed class RunnerGate : AAutoGameModeBehaviour
{
    /// <summary>The animator trigger that is set when a unit on the track passes through a gate.</summary>
    public const string Trigger = "Passed";

    bool _isOccupied;

    public required Animator Animator { get; init; }

    /// <summary>
    /// The largest distance at which a unit on the track counts as passing through this gate. It is multiplied by the scale of the gate.
    /// </summary>
    public float Reach { get; init; } = 30;

    protected override void OnFrame()
    {
        bool wasOccupied = _isOccupied;
        _isOccupied = GameMode.OrNull()?.EarningArea.OrNull()?.IsAnyUnitNear(Object.Position, Reach * Object.WorldScale.X) == true;
        if (_isOccupied && !wasOccupied) Animator.Trigger(Trigger);
    }
}
