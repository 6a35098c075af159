namespace Engine;

/// <summary>Creation, enabling, start and end of components.</summary>
public sealed partial class Run
{
    readonly List<Component> _starts = [];
    readonly List<EngineObject> _doomed = [];

    /// <summary>First all of the trees are created, then all are enabled.</summary>
    internal void BringToLife(params ReadOnlySpan<SceneObject> roots)
    {
        foreach (var root in roots) Create(root);
        foreach (var root in roots) Enable(root);
    }

    /// <summary>A component that was added to a living object.</summary>
    internal void BringToLife(Component component)
    {
        Create(component);
        if (component.Enabled && !component.IsLive && !component.Gone && component.Object.ActiveInHierarchy) SetLive(component, true);
    }

    void Create(SceneObject place)
    {
        if (!place.ActiveInHierarchy) return;
        for (int i = 0; i < place.Components.Count && place.ActiveInHierarchy; i++) Create(place.Components[i]);
        for (int i = 0; i < place.ChildCount; i++) Create(place.Child(i));
    }

    void Create(Component component)
    {
        if (component.IsCreated || component.Gone) return;
        component.IsCreated = true;
        try
        {
            component.OnCreated();
        }
        catch (Exception e)
        {
            Report(e, component, "creation");
        }
    }

    void Enable(SceneObject place)
    {
        if (!place.ActiveInHierarchy) return;
        for (int i = 0; i < place.Components.Count && place.ActiveInHierarchy; i++)
        {
            var component = place.Components[i];
            if (component is { IsCreated: true, Enabled: true, IsLive: false, Gone: false }) SetLive(component, true);
        }
        for (int i = 0; i < place.ChildCount; i++) Enable(place.Child(i));
    }

    internal void PutToRest(SceneObject place)
    {
        for (int i = 0; i < place.Components.Count; i++)
        {
            var component = place.Components[i];
            if (component.IsLive) SetLive(component, false);
            Routines.StopAll(component);
            component.OnObjectOff();
        }
        for (int i = 0; i < place.ChildCount; i++) PutToRest(place.Child(i));
    }

    internal void SetLive(Component component, bool live)
    {
        if (component.IsLive == live) return;
        component.IsLive = live;
        Enlist(component, live);
        try
        {
            if (live) component.OnEnabled();
            else component.OnDisabled();
        }
        catch (Exception e)
        {
            Report(e, component, live ? "enabling" : "disabling");
        }
    }

    void Enlist(Component component, bool live)
    {
        List(_frames, Hooks.Frame);
        List(_lateFrames, Hooks.LateFrame);
        List(_animations, Hooks.Animate);
        if (!live || component.IsStarted || component.AwaitsStart) return;
        component.AwaitsStart = true;
        _starts.Add(component);

        void List(StepList steps, Hooks hook)
        {
            if ((component.Hooks & hook) == 0) return;
            if (live) steps.Add(component);
            else steps.Remove(component);
        }
    }

    void RunStarts()
    {
        for (int i = 0; i < _starts.Count; i++)
        {
            var component = _starts[i];
            component.AwaitsStart = false;
            if (!component.IsLive || component.IsStarted || component.Gone) continue;
            component.IsStarted = true;
            try
            {
                component.OnStarted();
            }
            catch (Exception e)
            {
                Report(e, component, "start");
            }
        }
        _starts.Clear();
    }

    internal void Destroy(EngineObject thing)
    {
        if (thing.Gone) return;
        Doom(thing);
        _doomed.Add(thing);
    }

    internal void DestroyNow(EngineObject thing)
    {
        if (!thing.Gone) Doom(thing);
        else _doomed.Remove(thing);
        End(thing);
    }

    static void Doom(EngineObject thing)
    {
        thing.Gone = true;
        if (thing is not SceneObject place) return;
        foreach (var component in place.Components) component.Gone = true;
        for (int i = 0; i < place.ChildCount; i++) Doom(place.Child(i));
    }

    void EndDoomed()
    {
        for (int i = 0; i < _doomed.Count; i++) End(_doomed[i]); // hooks may doom more
        _doomed.Clear();
    }

    void End(EngineObject thing)
    {
        if (thing is SceneObject place)
        {
            PutToRest(place);
            TellDestroyed(place);
            place.Leave();
        }
        else if (thing is Component component)
        {
            if (component.IsLive) SetLive(component, false);
            Routines.StopAll(component);
            TellDestroyed(component);
            component.Object.Components.Remove(component);
        }
    }

    void TellDestroyed(SceneObject place)
    {
        for (int i = 0; i < place.Components.Count; i++) TellDestroyed(place.Components[i]);
        for (int i = 0; i < place.ChildCount; i++) TellDestroyed(place.Child(i));
    }

    void TellDestroyed(Component component)
    {
        if (!component.IsCreated) return;
        component.IsCreated = false;
        try
        {
            component.OnDestroyed();
        }
        catch (Exception e)
        {
            Report(e, component, "destruction");
        }
    }

    /// <summary>Calls a rare hook on every created component of an active object, wherever it stands.</summary>
    void Tell(Hooks hook, string where, Action<Component> call)
    {
        foreach (var scene in Scenes.Opened.ToArray())
            foreach (var root in scene.Roots.ToArray()) Tell(root, hook, where, call);
    }

    void Tell(SceneObject place, Hooks hook, string where, Action<Component> call)
    {
        if (!place.ActiveInHierarchy) return;
        for (int i = 0; i < place.Components.Count; i++)
        {
            var component = place.Components[i];
            if ((component.Hooks & hook) == 0 || !component.IsCreated || component.Gone) continue;
            try
            {
                call(component);
            }
            catch (Exception e)
            {
                Report(e, component, where);
            }
        }
        for (int i = 0; i < place.ChildCount; i++) Tell(place.Child(i), hook, where, call);
    }

    internal void TellParentChanged(SceneObject moved) =>
        Tell(moved, Hooks.ParentChanged, "change of parent", static component => component.OnParentChanged());
}
