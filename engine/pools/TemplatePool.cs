namespace Engine;

/// <summary>The copies of one template that are at home. One that somebody destroyed meanwhile is skipped.</summary>
public sealed class TemplatePool(Template template)
{
    /// <summary>Tells where a copy belongs, and whether it is out.</summary>
    sealed class Tag : Component
    {
        public required TemplatePool Shelf { get; init; }
        public bool IsOut { get; set; } = true;
    }

    readonly Stack<SceneObject> _waiting = [];

    public int Count => _waiting.Count;

    /// <summary>Where the copy was made; none for any other object.</summary>
    public static TemplatePool? Of(SceneObject copy) => copy.Get<Tag>()?.Shelf;

    /// <summary>The one that came last; none when all are out.</summary>
    public SceneObject? Take()
    {
        while (_waiting.TryPop(out var copy))
        {
            if (copy == null) continue;
            TagOf(copy).IsOut = true;
            return copy;
        }
        return null;
    }

    /// <summary>One more, inactive and out.</summary>
    public SceneObject Make(SceneObject? parent)
    {
        var copy = template.CopyObject(parent, active: false);
        TagOf(copy);
        return copy;
    }

    /// <summary>A copy is on its way home, and <see cref="Put"/> follows.</summary>
    /// <returns>False when it is not out.</returns>
    public bool Expect(SceneObject copy)
    {
        var tag = TagOf(copy);
        bool wasOut = tag.IsOut;
        tag.IsOut = false;
        return wasOut;
    }

    public void Put(SceneObject copy)
    {
        TagOf(copy).IsOut = false;
        _waiting.Push(copy);
    }

    Tag TagOf(SceneObject copy)
    {
        if (copy.Get<Tag>() is { } tag) return tag;
        copy.Add(tag = new Tag { Shelf = this });
        return tag;
    }
}
