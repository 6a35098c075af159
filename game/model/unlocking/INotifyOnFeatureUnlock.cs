namespace Game;

/// <summary>Stands beside a gate, and hears when it opens before the player's eyes.</summary>
public interface INotifyOnFeatureUnlock
{
    void OnFeatureUnlocked();
}
