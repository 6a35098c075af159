namespace Engine;

/// <summary>Components that override one per-frame hook, in the order in which they were enabled.</summary>
sealed class StepList(Hooks hook)
{
    Component?[] _items = new Component?[256];
    int _count, _holes;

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

    public void Step(Run run)
    {
        int end = _count, i = 0; // what is enabled during the step waits for the next frame
        Component? now = null;
        while (i < end)
        {
            try
            {
                for (; i < end; i++)
                {
                    now = _items[i];
                    if (now is null || now.Gone) continue;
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
        if (_holes > 0) Compact();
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
