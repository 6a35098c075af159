namespace Game;

/// <summary>Notified when a <see cref="HideUntilUnitDiscovered"/> on the same object unlocks its feature during play.</summary>
public interface INotifyOnFeatureUnlock
{
    void OnFeatureUnlocked();
}
