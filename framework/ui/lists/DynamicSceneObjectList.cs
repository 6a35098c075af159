namespace Framework;

/// <summary>Copies of one template under one parent, made when they are first needed and then used again.</summary>
/// <param name="template">What each entry is made of.</param>
/// <param name="parent">Holds the entries.</param>
/// <param name="setUp">Runs once for each entry with its index, for instance to listen to its button.</param>
public sealed class DynamicSceneObjectList<T>(Template<T> template, SceneObject parent, Action<T, int>? setUp = null) where T : Component
{
    readonly List<T> _controllers = [];

    /// <summary>How many entries there are, active or not.</summary>
    public int Count => _controllers.Count;

    /// <summary>Makes all entries up to this one.</summary>
    public T this[int index]
    {
        get
        {
            while (_controllers.Count <= index)
            {
                var entry = template.Copy(parent);
                _controllers.Add(entry);
                setUp?.Invoke(entry, _controllers.Count - 1);
            }
            return _controllers[index];
        }
    }

    /// <summary>Makes what is missing and switches the rest off.</summary>
    public void ActivateFirst(int count)
    {
        for (int i = 0; i < Math.Max(count, Count); i++) this[i].Object.Active = i < count;
    }
}
