namespace Framework;

/// <summary>Copies of one template under one parent, made when they are first needed and then used again.</summary>
public class DynamicSceneObjectList<T>(Template<T> template, SceneObject parent) : IDisposable where T : Component
{
    /// <summary>All entries, active or not.</summary>
    protected List<T> Controllers { get; } = [];

    /// <summary>How many entries there are, active or not.</summary>
    public int Count => Controllers.Count;

    /// <summary>Makes all entries up to this one.</summary>
    public T this[int index]
    {
        get
        {
            while (Count <= index) InstantiateNewObject();
            return Controllers[index];
        }
    }

    /// <summary>As the indexer, but below 0 there is none.</summary>
    public T? GetObjectAt(int index) => index < 0 ? null : this[index];

    /// <summary>Makes one more entry.</summary>
    public virtual T InstantiateNewObject()
    {
        var entry = template.Copy(parent);
        Controllers.Add(entry);
        return entry;
    }

    public void ActivateAll() => ActivateFirstXItems(Count);

    /// <summary>The rest stays as it is.</summary>
    public void ActivateFirstXItems(int count, bool createMissingItems = false)
    {
        if (!createMissingItems) count = Math.Min(count, Count);
        for (int i = 0; i < count; i++) this[i].Object.Active = true;
    }

    public void DeactivateAll() => DeactivateRest(0);

    public void DeactivateRest(int fromIndex) => CallOnRest(fromIndex, static entry => entry.Object.Active = false);

    public void CallOnRest(int fromIndex, Action<T> action)
    {
        for (int i = fromIndex; i < Count; i++) action(Controllers[i]);
    }

    /// <summary>Forgets the entries, which stay where they are.</summary>
    public virtual void Dispose() => Controllers.Clear();
}
