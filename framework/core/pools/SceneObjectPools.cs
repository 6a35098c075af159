namespace Framework;

/// <summary>Stores object pools under their names.</summary>
public sealed class SceneObjectPools
{
    readonly List<PooledObjects> _pools = [];

    /// <returns>The new pool, or null if there is already one of this name.</returns>
    public PooledObjects? CreatePool(
        string objectID, Template template, int capacity = 10, bool instantiate = true, SceneObject? initialParent = null)
    {
        if (GetPool(objectID) != null) return null;
        var pool = new PooledObjects();
        pool.Initialize(objectID, template, capacity, instantiate, initialParent);
        _pools.Add(pool);
        return pool;
    }

    /// <summary>Adds an existing pool.</summary>
    /// <returns>False if there is already a pool of this name.</returns>
    public bool CreatePool(string objectID, PooledObjects pooledObjects)
    {
        if (GetPool(objectID) != null) return false;
        _pools.Add(pooledObjects);
        return true;
    }

    public PooledObjects? GetPool(string objectID) => _pools.Find(pool => pool.ObjectID == objectID);

    public void DestroyPool(string objectID)
    {
        if (GetPool(objectID) is not { } pool) return;
        pool.Destroy();
        _pools.Remove(pool);
    }

    public void DestroyAllPools()
    {
        foreach (var pool in _pools) pool.Destroy();
        _pools.Clear();
    }
}

/// <summary>
/// Registers the game's <see cref="SceneObjectPools"/> as a service. To be used in a scene that loads before the pools are needed.
/// </summary>
public sealed class RegisterGlobalSceneObjectPools : Component
{
    protected override void OnStarted()
    {
        if (!AGame.IsServiceRegistered<SceneObjectPools>()) AGame.RegisterService(new SceneObjectPools());
        Destroy();
    }
}
