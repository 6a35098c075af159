namespace Framework;

/// <summary>A set of prepared values that other code can apply to change how objects look.</summary>
public sealed class StatePresetBehaviour : Component
{
    public required IReadOnlyList<AStateValuePreset> StatePreset { get; init; }

    public void Apply() => StatePreset.Apply();
}
