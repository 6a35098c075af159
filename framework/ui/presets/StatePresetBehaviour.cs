namespace Framework;

/// <summary>One prepared look, which a feature asks for when it is time.</summary>
public sealed class StatePresetBehaviour : Component
{
    public required IReadOnlyList<AStateValuePreset> StatePreset { get; init; }

    public void Apply() => StatePreset.Apply();
}
