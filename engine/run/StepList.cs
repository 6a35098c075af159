namespace Engine;

/// <summary>
/// The enabled components whose class overrides a certain per-frame method, such as <see cref="Component.OnFrame"/>. They are called in the
/// order in which they were enabled.
/// </summary>
sealed class StepList(Hooks hook)
{
    Component?[] _items = new Component?[256];
    int _count, _holes, _stepped;

    public void Add(Component component)
    {
        if (_count == _items.Length) Array.Resize(ref _items, _count * 2);
        IndexOf(component) = _count;
        _items[_count++] = component;
    }

    public void Remove(Component component)
    {
        _items[IndexOf(component)] = null;
        IndexOf(component) = -1;
        _holes++;
    }

    ref int IndexOf(Component component)
    {
        if (hook == Hooks.Frame) return ref component.FrameIndex;
        if (hook == Hooks.LateFrame) return ref component.LateFrameIndex;
        return ref component.AnimateIndex;
    }

    /// <summary>
    /// Calls the per-frame method of the components in this list, such as <see cref="Component.OnFrame"/>. Skips components that are
    /// enabled during this call; <see cref="StepAdded"/> can still call them in the same frame.
    /// </summary>
    public void Step(Run run)
    {
        if (_holes > 0) Compact();
        _stepped = _count;
        Step(run, 0, _count);
    }

    /// <summary>Like <see cref="Step(Run)"/>, but only for components that were enabled since that method was last called.</summary>
    public void StepAdded(Run run)
    {
        for (; _stepped < _count; _stepped++) Step(run, _stepped, _stepped + 1);
    }

    void Step(Run run, int i, int end)
    {
        Component? current = null;
        while (i < end)
        {
            try
            {
                for (; i < end; i++)
                {
                    current = _items[i];
                    if (current is null || current.IsDestroyed) continue;
                    if (hook == Hooks.Animate) current.OnAnimate();
                    else if (!current.IsStarted) continue;
                    else if (hook == Hooks.Frame) current.OnFrame();
                    else current.OnLateFrame();
                }
            }
            catch (Exception e)
            {
                run.Report(e, current, hook == Hooks.Frame ? "frame" : hook == Hooks.LateFrame ? "late frame" : "animation");
                i++;
            }
        }
    }

    void Compact()
    {
        int to = 0;
        for (int i = 0; i < _count; i++)
        {
            if (_items[i] is not { } component) continue;
            IndexOf(component) = to;
            _items[to++] = component;
        }
        Array.Clear(_items, to, _count - to);
        (_count, _holes) = (to, 0);
    }
}
