namespace Framework;

/// <summary>Inverts an observed bool when a button is clicked. Sets a toggle to the new value each time the bool changes.</summary>
public class ToggleObserverButton : ObserverBehaviour<bool>
{
    public required Button Button { get; init; }
    public required AToggleableBehaviour ToggleableBehaviour { get; init; }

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
