namespace Engine;

/// <summary>Hands out copies of templates and takes them back for the next time. Its object is the home of those that wait.</summary>
public sealed class SpawnPool : Component
{
    readonly Dictionary<Template, TemplatePool> _shelves = [];
    readonly List<Template> _templates = [];

    /// <summary>In the order in which they were first heard of.</summary>
    public IReadOnlyList<Template> Templates => _templates;

    /// <summary>Makes copies ahead, so that the first ones do not cost a frame. Any other template can be spawned too.</summary>
    public void Prepare(Template template, int copies = 0)
    {
        var shelf = ShelfOf(template);
        while (shelf.Count < copies) shelf.Put(shelf.Make(Object));
    }

    /// <summary>The copy lies in its new parent as the template says, and is active.</summary>
    public SceneObject Spawn(Template template, SceneObject parent)
    {
        var shelf = ShelfOf(template);
        var copy = shelf.Take() ?? shelf.Make(Object);
        copy.SetParent(parent);
        Place(copy, template.SampleObject);
        copy.Active = true;
        foreach (var pooled in RootOf(copy)) pooled.OnSpawned();
        return copy;
    }

    public T Spawn<T>(Template<T> template, SceneObject parent) where T : Component => Spawn((Template)template, parent).Get<T>()!;

    /// <summary>A second return is ignored.</summary>
    public void Despawn(SceneObject copy)
    {
        if (TemplatePool.Of(copy) is not { } shelf) throw new InvalidOperationException($"\"{copy.Path}\" did not come from a pool.");
        if (!shelf.Expect(copy)) return;
        foreach (var pooled in RootOf(copy)) pooled.OnDespawned();
        Tweens.Kill(copy);
        foreach (var component in copy.Components) Tweens.Kill(component);
        copy.Active = false;
        copy.SetParent(Object);
        shelf.Put(copy);
    }

    TemplatePool ShelfOf(Template template)
    {
        if (_shelves.TryGetValue(template, out var shelf)) return shelf;
        _templates.Add(template);
        return _shelves[template] = new TemplatePool(template);
    }

    static void Place(SceneObject copy, SceneObject sample)
    {
        copy.Rect = sample.Rect;
        copy.AnchoredPosition = sample.AnchoredPosition;
        copy.LocalRotation = sample.LocalRotation;
        copy.LocalScale = sample.LocalScale;
    }

    /// <summary>A list of its own for each call: a hook may spawn others.</summary>
    static List<IPooled> RootOf(SceneObject copy)
    {
        var found = new List<IPooled>();
        copy.GetAll(found);
        return found;
    }
}
