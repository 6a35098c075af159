namespace Framework;

/// <summary>Enables an animator while the toggle is on.</summary>
public sealed class ToggleAnimator : AToggleableBehaviour
{
    bool _wasOn;

    public required Animator TargetAnimator { get; init; }

    /// <summary>Whether to play <see cref="StateName"/> each time the toggle changes from off to on.</summary>
    public bool RestartAnimWhenTurnedOn { get; init; }
    public string StateName { get; init; } = "";

    protected override void UpdateState()
    {
        bool isTurnedOn = State && !_wasOn;
        TargetAnimator.Enabled = _wasOn = State;
        if (isTurnedOn && RestartAnimWhenTurnedOn) TargetAnimator.Play(StateName);
    }
}
