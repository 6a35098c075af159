using Engine;
using Framework.Values.Observables;

namespace Framework.Ui.Toggles;

/// <summary>A switch for an observed value: a click flips it, and the toggle shows it whoever changes it.</summary>
public class ToggleObserverButton : ObserverBehaviour<bool>
{
    public required Button Button { private get; init; }
    public required AToggleableBehaviour ToggleableBehaviour { protected get; init; }

    protected override void OnStarted() => Button.Clicked += Flip;

    protected override void OnDestroyed()
    {
        Button.Clicked -= Flip;
        StopObserving();
    }

    protected override void OnValueChanged(bool newValue, bool oldValue) => ToggleableBehaviour.State = newValue;

    void Flip()
    {
        if (TryGetObservedValue(out bool value)) TrySetObservedValue(!value);
    }
}
