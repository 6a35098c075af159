namespace Framework;

/// <summary>Pools that are found by their names, for the whole game.</summary>
public sealed class SceneObjectPools
{
    readonly List<PooledObjects> _pools = [];

    /// <returns>None when the name is taken.</returns>
    public PooledObjects? CreatePool(
        string objectID, Template template, int capacity = 10, bool instantiate = true, SceneObject? initialParent = null)
    {
        if (GetPool(objectID) != null) return null;
        var pool = new PooledObjects();
        pool.Initialize(objectID, template, capacity, instantiate, initialParent);
        _pools.Add(pool);
        return pool;
    }

    /// <summary>Takes in a pool that was made elsewhere.</summary>
    /// <returns>False when the name is taken.</returns>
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

/// <summary>Brings the pools into the game, from a scene that loads before anyone needs one.</summary>
public sealed class RegisterGlobalSceneObjectPools : Component
{
    protected override void OnStarted()
    {
        if (!AGame.IsServiceRegistered<SceneObjectPools>()) AGame.RegisterService(new SceneObjectPools());
        Destroy();
    }
}
