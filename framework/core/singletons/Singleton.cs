namespace Framework;

/// <summary>
/// A component of which there is one, kept across scenes. <see cref="Instance"/> never makes it;
/// <see cref="Singleton.GetInstance{T}"/> does.
/// </summary>
public abstract class Singleton<T> : Component where T : Singleton<T>
{
    internal static readonly PerRun<SingletonState<T>> ThisRun = new(() => new());

    bool _isTemporarilyDestroyed;

    /// <summary>None when there is none, or no living one.</summary>
    [AliveOrNullAttribute] public static T? Instance => ThisRun.Value.Instance.OrNull();

    protected override void OnCreated()
    {
        var state = ThisRun.Value;
        var previous = state.Instance.OrNull();
        state.Instance = (T)this;
        if (previous != this) previous?.Destroy(); // found before it woke, it is there already
        Singleton.Keep(Object);
        Initialize();
    }

    /// <summary>At the end of the creation.</summary>
    protected virtual void Initialize() { }

    /// <summary>Without ending the singleton for the run: a new one can be made.</summary>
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

    /// <summary>The one that stands in a scene, else a new one. None once it has ended for the run.</summary>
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
