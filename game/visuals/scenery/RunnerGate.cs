namespace Game;

/// <summary>Stands over the road, and notices each unit that comes through.</summary>
public sealed class RunnerGate : AAutoGameModeBehaviour
{
    /// <summary>The trigger of its animator.</summary>
    public const string Trigger = "Passed";

    bool _isOccupied;

    public required Animator Animator { get; init; }

    /// <summary>How far it reaches from its middle.</summary>
    public float Reach { get; init; } = 30;

    protected override void OnFrame()
    {
        bool wasOccupied = _isOccupied;
        _isOccupied = GameMode.OrNull()?.EarningArea.OrNull()?.IsAnyUnitNear(Object.Position, Reach * Object.WorldScale.X) == true;
        if (_isOccupied && !wasOccupied) Animator.Trigger(Trigger);
    }
}
