namespace Engine;

/// <summary>The copies of one template that wait to be used again. Copies that were destroyed while they waited are skipped.</summary>
public sealed class TemplatePool(Template template)
{
    /// <summary>Stores to which pool a copy belongs, and whether the copy is in use.</summary>
    sealed class Tag : Component
    {
        public required TemplatePool Pool { get; init; }
        public bool IsInUse { get; set; } = true;
    }

    readonly Stack<SceneObject> _waiting = [];

    public int Count => _waiting.Count;

    /// <summary>Returns the pool that created an object; null if it does not come from a pool.</summary>
    public static TemplatePool? Of(SceneObject copy) => copy.Get<Tag>()?.Pool;

    /// <summary>
    /// Removes a copy from the pool and returns it, beginning with the one that was added last. Returns null if no copy is waiting.
    /// </summary>
    public SceneObject? Take()
    {
        while (_waiting.TryPop(out var copy))
        {
            if (copy == null) continue;
            TagOf(copy).IsInUse = true;
            return copy;
        }
        return null;
    }

    /// <summary>
    /// Creates another copy of the template. It is inactive, and counts as in use until it is passed to <see cref="Put"/>.
    /// </summary>
    public SceneObject Make(SceneObject? parent)
    {
        var copy = template.CopyObject(parent, active: false);
        TagOf(copy);
        return copy;
    }

    /// <summary>Marks a copy as returned, before the caller resets it and passes it to <see cref="Put"/>.</summary>
    /// <returns>False if the copy was returned already.</returns>
    public bool TryBeginReturn(SceneObject copy)
    {
        var tag = TagOf(copy);
        bool wasInUse = tag.IsInUse;
        tag.IsInUse = false;
        return wasInUse;
    }

    public void Put(SceneObject copy)
    {
        TagOf(copy).IsInUse = false;
        _waiting.Push(copy);
    }

    Tag TagOf(SceneObject copy)
    {
        if (copy.Get<Tag>() is { } tag) return tag;
        copy.Add(tag = new Tag { Pool = this });
        return tag;
    }
}
