namespace Engine;

/// <summary>
/// Hands out copies of templates. Returned copies are used again; until then they are inactive children of the pool's object.
/// </summary>
public sealed class SpawnPool : Component
{
    readonly Dictionary<Template, TemplatePool> _pools = [];
    readonly List<Template> _templates = [];

    /// <summary>The templates that the pool has been asked for, in the order of their first use.</summary>
    public IReadOnlyList<Template> Templates => _templates;

    /// <summary>Creates copies of a template in advance, so that spawning them does not delay a frame.</summary>
    public void Prepare(Template template, int copies = 0)
    {
        var pool = PoolOf(template);
        while (pool.Count < copies) pool.Put(pool.Make(Object));
    }

    /// <summary>
    /// Returns an active copy of the template under the given parent. Its position, size and rotation are those of the template.
    /// </summary>
    public SceneObject Spawn(Template template, SceneObject parent)
    {
        var pool = PoolOf(template);
        var copy = pool.Take() ?? pool.Make(Object);
        copy.SetParent(parent);
        ResetPlacement(copy, template.SampleObject);
        copy.Active = true;
        foreach (var pooled in ListenersOf(copy)) pooled.OnSpawned();
        return copy;
    }

    public T Spawn<T>(Template<T> template, SceneObject parent) where T : Component => Spawn((Template)template, parent).Get<T>()!;

    /// <summary>Returns a copy to its pool. Does nothing if it was returned already.</summary>
    public void Despawn(SceneObject copy)
    {
        if (TemplatePool.Of(copy) is not { } pool) throw new InvalidOperationException($"\"{copy.Path}\" did not come from a pool.");
        if (!pool.TryBeginReturn(copy)) return;
        foreach (var pooled in ListenersOf(copy)) pooled.OnDespawned();
        Tweens.Kill(copy);
        foreach (var component in copy.Components) Tweens.Kill(component);
        copy.Active = false;
        copy.SetParent(Object);
        pool.Put(copy);
    }

    TemplatePool PoolOf(Template template)
    {
        if (_pools.TryGetValue(template, out var pool)) return pool;
        _templates.Add(template);
        return _pools[template] = new TemplatePool(template);
    }

    static void ResetPlacement(SceneObject copy, SceneObject sample)
    {
        copy.Rect = sample.Rect;
        copy.AnchoredPosition = sample.AnchoredPosition;
        copy.LocalRotation = sample.LocalRotation;
        copy.LocalScale = sample.LocalScale;
    }

    /// <summary>
    /// Returns the components of a copy that are notified when it is spawned or returned. Each call creates a new list, because these
    /// components can spawn other copies while the list is in use.
    /// </summary>
    static List<IPooled> ListenersOf(SceneObject copy)
    {
        var found = new List<IPooled>();
        copy.GetAll(found);
        return found;
    }
}
