using Framework.Ui.Presets;

namespace Framework.Ui.Toggles;

/// <summary>Has one look for on and one for off.</summary>
public sealed class ToggleState : AToggleableBehaviour
{
    public IReadOnlyList<AStateValuePreset> OnStateValuePresets { private get; init; } = [];
    public IReadOnlyList<AStateValuePreset> OffStateValuePresets { private get; init; } = [];

    protected override void UpdateState() => (State ? OnStateValuePresets : OffStateValuePresets).Apply();
}
