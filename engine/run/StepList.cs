namespace Engine;

/// <summary>Components that override one per-frame hook, in the order in which they were enabled.</summary>
sealed class StepList(Hooks hook)
{
    Component?[] _items = new Component?[256];
    int _count, _holes, _stepped;

    public void Add(Component component)
    {
        if (_count == _items.Length) Array.Resize(ref _items, _count * 2);
        PlaceOf(component) = _count;
        _items[_count++] = component;
    }

    public void Remove(Component component)
    {
        _items[PlaceOf(component)] = null;
        PlaceOf(component) = -1;
        _holes++;
    }

    ref int PlaceOf(Component component)
    {
        if (hook == Hooks.Frame) return ref component.FramePlace;
        if (hook == Hooks.LateFrame) return ref component.LatePlace;
        return ref component.AnimatePlace;
    }

    /// <summary>What is enabled meanwhile waits for the next frame, or for <see cref="StepAdded"/>.</summary>
    public void Step(Run run)
    {
        if (_holes > 0) Compact();
        _stepped = _count;
        Step(run, 0, _count);
    }

    /// <summary>Those that were enabled since the last step began.</summary>
    public void StepAdded(Run run)
    {
        for (; _stepped < _count; _stepped++) Step(run, _stepped, _stepped + 1);
    }

    void Step(Run run, int i, int end)
    {
        Component? now = null;
        while (i < end)
        {
            try
            {
                for (; i < end; i++)
                {
                    now = _items[i];
                    if (now is null || now.IsDestroyed) continue;
                    if (hook == Hooks.Animate) now.OnAnimate();
                    else if (!now.IsStarted) continue;
                    else if (hook == Hooks.Frame) now.OnFrame();
                    else now.OnLateFrame();
                }
            }
            catch (Exception e)
            {
                run.Report(e, now, hook == Hooks.Frame ? "frame" : hook == Hooks.LateFrame ? "late frame" : "animation");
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
            PlaceOf(component) = to;
            _items[to++] = component;
        }
        Array.Clear(_items, to, _count - to);
        (_count, _holes) = (to, 0);
    }
}
