namespace Framework;

/// <summary>Whether and how a manager is kept when the scene that created it is unloaded.</summary>
public enum DestroyProtectionType { None, MoveUnderGlobalManager, KeepAcrossScenes }

/// <summary>A manager that can register itself as a service under the type <typeparamref name="T"/>.</summary>
public abstract class ABaseServiceManager<T> : Component where T : class
{
    /// <summary>Whether the manager registers itself as a service once it has loaded.</summary>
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

/// <summary>A service manager that, by default, registers itself when it is created.</summary>
public abstract class AServiceManager<T> : ABaseServiceManager<T> where T : class
{
    protected override void OnCreated()
    {
        ApplyDestroyProtectionType();
        OnLoaded();
    }
}

/// <summary>A service that is registered from its creation until it is destroyed.</summary>
public abstract class AService<T> : Component where T : class
{
    protected override void OnCreated() => AGame.RegisterService(typeof(T), this);

    protected override void OnDestroyed() => AGame.UnregisterService(typeof(T), this);
}
