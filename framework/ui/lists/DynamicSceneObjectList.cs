namespace Framework;

/// <summary>A list of copies of one template under one parent. Copies are created when they are first needed, and then reused.</summary>
public class DynamicSceneObjectList<T>(Template<T> template, SceneObject parent) : IDisposable where T : Component
{
    /// <summary>The copies of the template that this list has created, including inactive ones.</summary>
    protected List<T> Controllers { get; } = [];

    /// <summary>The number of objects in this list, including inactive ones.</summary>
    public int Count => Controllers.Count;

    /// <summary>Returns the entry at an index. Missing entries up to this index are created.</summary>
    public T this[int index]
    {
        get
        {
            while (Count <= index) InstantiateNewObject();
            return Controllers[index];
        }
    }

    /// <summary>Returns the entry at an index, like the indexer, but null for a negative index.</summary>
    public T? GetObjectAt(int index) => index < 0 ? null : this[index];

    /// <summary>Creates another entry at the end of the list.</summary>
    public virtual T InstantiateNewObject()
    {
        var entry = template.Copy(parent);
        Controllers.Add(entry);
        return entry;
    }

    public void ActivateAll() => ActivateFirstXItems(Count);

    /// <summary>Activates the first entries. The other entries stay as they are.</summary>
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

    /// <summary>Empties the list. The objects of its entries are not destroyed.</summary>
    public virtual void Dispose() => Controllers.Clear();
}
