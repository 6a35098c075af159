namespace Framework;

/// <summary>Keeps a toggle equal to a variable that others share.</summary>
public sealed class ToggleByBoolVariable : Component
{
    public required AVariable<bool> VariableToggle { get; init; }
    public required AToggleableBehaviour ToggleableBehaviour { get; init; }

    protected override void OnCreated() => VariableToggle.RegisterAutoUpdate(Follow);

    protected override void OnDestroyed() => VariableToggle.UnregisterAutoUpdate(Follow);

    void Follow(AVariable<bool> variable, bool previous) => ToggleableBehaviour.State = variable.Value;
}
