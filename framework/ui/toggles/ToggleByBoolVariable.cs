/*
 * Copies the shared variable's value to the toggle on each update, from creation until
 * destruction, so the subscription also stays in place while the component is disabled.
 */
namespace Framework;

/// <summary>Keeps a toggle equal to a shared variable.</summary>
public sealed class ToggleByBoolVariable : Component
{
    public required AVariable<bool> VariableToggle { get; init; }
    public required AToggleableBehaviour ToggleableBehaviour { get; init; }

    protected override void OnCreated() => VariableToggle.RegisterAutoUpdate(UpdateToggle);

    protected override void OnDestroyed() => VariableToggle.UnregisterAutoUpdate(UpdateToggle);

    void UpdateToggle(AVariable<bool> variable, bool previous) => ToggleableBehaviour.State = variable.Value;
}
