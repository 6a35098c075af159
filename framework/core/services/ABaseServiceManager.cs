namespace Framework;

/// <summary>How a manager outlives the scene that it came with.</summary>
public enum DestroyProtectionType { None, MoveUnderGlobalManager, KeepAcrossScenes }

/// <summary>A manager that others find in the registry under the type T.</summary>
public abstract class ABaseServiceManager<T> : Component where T : class
{
    /// <summary>Whether it registers itself.</summary>
    public bool RegInGlobalManager { get; init; } = true;
    public DestroyProtectionType DestroyProtectionType { get; init; } = DestroyProtectionType.MoveUnderGlobalManager;

    protected override void OnDestroyed() => UnregisterService();

    public virtual void RegisterAsService() => AGame.RegisterService(typeof(T), this);

    public virtual void UnregisterService() => AGame.UnregisterService(typeof(T), this);

    protected virtual void OnLoaded()
    {
        if (RegInGlobalManager) RegisterAsService();
    }

    public void ApplyDestroyProtectionType()
    {
        if (DestroyProtectionType == DestroyProtectionType.KeepAcrossScenes) Scenes.KeepAcrossScenes(Object);
        else if (DestroyProtectionType == DestroyProtectionType.MoveUnderGlobalManager && AGame.Instance is { } root)
            Object.SetParent(root.Object, keepPlacement: true);
    }
}

/// <summary>Registers when it is created.</summary>
public abstract class AServiceManager<T> : ABaseServiceManager<T> where T : class
{
    protected override void OnCreated()
    {
        ApplyDestroyProtectionType();
        OnLoaded();
    }
}

/// <summary>The simplest form: registered as long as it lives, and ends with its scene.</summary>
public abstract class AService<T> : Component where T : class
{
    protected override void OnCreated() => AGame.RegisterService(typeof(T), this);

    protected override void OnDestroyed() => AGame.UnregisterService(typeof(T), this);
}
