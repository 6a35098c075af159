namespace Engine;

/// <summary>
/// Notifies a component when its object is taken from a <see cref="SpawnPool"/> or returned. Components of child objects are not notified.
/// </summary>
public interface IPooled
{
    /// <summary>Called when the object was taken from the pool. It is active and has its new parent.</summary>
    void OnSpawned() { }

    /// <summary>Called before the object is deactivated and returned to the pool.</summary>
    void OnDespawned() { }
}
