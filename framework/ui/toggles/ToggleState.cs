namespace Framework;

/// <summary>Has one look for on and one for off.</summary>
public sealed class ToggleState : AToggleableBehaviour
{
    public IReadOnlyList<AStateValuePreset> OnStateValuePresets { get; init; } = [];
    public IReadOnlyList<AStateValuePreset> OffStateValuePresets { get; init; } = [];

    protected override void UpdateState() => (State ? OnStateValuePresets : OffStateValuePresets).Apply();
}
