namespace Framework;

/// <summary>
/// A component that exists at most once and is kept across scenes. <see cref="Instance"/> never creates it;
/// <see cref="Singleton.GetInstance{T}"/> does.
/// </summary>
public abstract class Singleton<T> : Component where T : Singleton<T>
{
    internal static readonly PerRun<SingletonState<T>> ThisRun = new(() => new());

    bool _isTemporarilyDestroyed;

    /// <summary>The instance, or null if there is none.</summary>
    [AliveOrNull] public static T? Instance => ThisRun.Value.Instance.OrNull();

    protected override void OnCreated()
    {
        var state = ThisRun.Value;
        var previous = state.Instance.OrNull();
        state.Instance = (T)this;
        if (previous != this) previous?.Destroy(); // GetInstance may have stored this object as the instance before OnCreated was called
        Singleton.Keep(Object);
        Initialize();
    }

    /// <summary>Called at the end of the singleton's creation.</summary>
    protected virtual void Initialize() { }

    /// <summary>Destroys the instance, but lets <see cref="Singleton.GetInstance{T}"/> create a new one in the same run.</summary>
    public void DestroyTemporarily()
    {
        _isTemporarilyDestroyed = true;
        Destroy();
    }

    protected override void OnDestroyed()
    {
        var state = ThisRun.Value;
        if (!ReferenceEquals(state.Instance, this)) return;
        state.Instance = null;
        state.HasEnded = !_isTemporarilyDestroyed;
    }
}

sealed class SingletonState<T>
{
    public T? Instance;
    public bool HasEnded;
}

public static class Singleton
{
    const string Mark = "(singleton) ";

    /// <summary>
    /// Returns the instance that exists in a scene, or creates one. Null if the instance was destroyed earlier in this run, unless by
    /// <see cref="Singleton{T}.DestroyTemporarily"/>.
    /// </summary>
    public static T? GetInstance<T>() where T : Singleton<T>, new()
    {
        var state = Singleton<T>.ThisRun.Value;
        if (state.HasEnded) return null;
        if (Singleton<T>.Instance is { } instance) return instance;
        if (SceneObject.FindFirst<T>(inactive: true) is { } found) Keep((state.Instance = found).Object);
        else Scenes.Active.Add(new SceneObject(typeof(T).Name) { new T() });
        return state.Instance;
    }

    internal static void Keep(SceneObject sceneObject)
    {
        if (!sceneObject.Name.Contains(Mark)) sceneObject.Name = Mark + sceneObject.Name;
        Scenes.KeepAcrossScenes(sceneObject);
    }
}
