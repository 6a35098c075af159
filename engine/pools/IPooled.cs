namespace Engine;

/// <summary>On the root of a copy that comes from a <see cref="SpawnPool"/>.</summary>
public interface IPooled
{
    /// <summary>The copy stands in its new place and is active.</summary>
    void OnSpawned() { }

    /// <summary>The copy is about to go home.</summary>
    void OnDespawned() { }
}
