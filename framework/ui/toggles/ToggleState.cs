namespace Framework;

/// <summary>Applies one set of values when the toggle is switched on, and another when it is switched off.</summary>
public sealed class ToggleState : AToggleableBehaviour
{
    public IReadOnlyList<AStateValuePreset> OnStateValuePresets { get; init; } = [];
    public IReadOnlyList<AStateValuePreset> OffStateValuePresets { get; init; } = [];

    protected override void UpdateState() => (State ? OnStateValuePresets : OffStateValuePresets).Apply();
}
