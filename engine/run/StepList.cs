using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The enabled components whose class overrides a certain per-frame method, such as <see cref="Component.OnFrame"/>. They are called in the
/// order in which they were enabled.
/// </summary>
/// <param name="name">The name of the method in the report of an exception.</param>
sealed class StepList(Hooks hook, string name)
{
    /// <summary>
    /// The components, each with the value of <see cref="Component.LiveChanges"/> when it was added. If that has changed, the component was
    /// disabled, and the entry is no longer valid.
    /// </summary>
    readonly List<(Component Component, int LiveChanges)> _items = [];

    bool _hasInvalid;
    int _stepped;

    /// <summary>To be called after a component was enabled or disabled.</summary>
    public void Update(Component component)
    {
        if ((component.Hooks & hook) == 0) return;
        if (component.IsLive) _items.Add((component, component.LiveChanges));
        else _hasInvalid = true;
    }

    /// <summary>
    /// Calls the per-frame method of the components in this list, such as <see cref="Component.OnFrame"/>. Skips components that are
    /// enabled during this call; <see cref="StepAdded"/> can still call them in the same frame.
    /// </summary>
    public void Step(Run run)
    {
        if (_hasInvalid) _items.RemoveAll(static item => item.LiveChanges != item.Component.LiveChanges);
        _hasInvalid = false;
        _stepped = _items.Count;
        // The span is faster than the indexer of the list. Components that are added during the loop change none of its items.
        foreach (var item in CollectionsMarshal.AsSpan(_items)) Step(run, item);
    }

    /// <summary>Like <see cref="Step(Run)"/>, but only for components that were enabled since that method was last called.</summary>
    public void StepAdded(Run run)
    {
        while (_stepped < _items.Count) Step(run, _items[_stepped++]);
    }

    void Step(Run run, (Component Component, int LiveChanges) item)
    {
        var component = item.Component;
        if (item.LiveChanges != component.LiveChanges || component.IsDestroyed || !component.IsStarted && hook != Hooks.Animate) return;
        try
        {
            if (hook == Hooks.Frame) component.OnFrame();
            else if (hook == Hooks.LateFrame) component.OnLateFrame();
            else component.OnAnimate();
        }
        catch (Exception e)
        {
            run.Report(e, component, name);
        }
    }
}
