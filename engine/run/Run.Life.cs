namespace Engine;

/// <summary>Creation, enabling, start and end of components.</summary>
public sealed partial class Run
{
    readonly List<Component> _starts = [];
    readonly List<EngineObject> _doomed = [];

    /// <summary>First all of the trees are created, then all are enabled. Hooks may move, switch off or destroy any of them.</summary>
    internal void Activate(params ReadOnlySpan<SceneObject> roots)
    {
        using var all = TempList<Component>.Rent();
        foreach (var root in roots) root.GetComponentsWithChildren(all);
        foreach (var component in all) Create(component);
        foreach (var component in all) Wake(component);
    }

    /// <summary>A component that was added to a living object.</summary>
    internal void Activate(Component component)
    {
        Create(component);
        Wake(component);
    }

    void Create(Component component)
    {
        if (component.IsCreated || component.IsDestroyed || !component.Object.IsLive) return;
        component.IsCreated = true;
        try
        {
            using (component.BeginSubscriptions(Until.Destroyed)) component.OnCreated();
        }
        catch (Exception e)
        {
            Report(e, component, "creation");
        }
    }

    void Wake(Component component)
    {
        if (component.IsAwake || !component.IsCreated || component.IsDestroyed || !component.Object.IsLive) return;
        component.IsAwake = true;
        if (component.Enabled) SetLive(component, true);
    }

    internal void Deactivate(SceneObject sceneObject)
    {
        using var all = TempList<Component>.Rent();
        sceneObject.GetComponentsWithChildren(all, inactive: true);
        foreach (var component in all)
            if (!component.Object.IsLive) Deactivate(component);
    }

    void Deactivate(Component component)
    {
        if (component.IsAwake)
        {
            component.IsAwake = false;
            SetLive(component, false);
            component.OnObjectDisabled();
        }
        Routines.StopAll(component);
    }

    internal void SetLive(Component component, bool live)
    {
        if (component.IsLive == live) return;
        component.IsLive = live;
        SizeVersion++;
        Enlist(component, live);
        try
        {
            if (live)
                using (component.BeginSubscriptions(Until.Disabled)) component.OnEnabled();
            else component.OnDisabled();
        }
        catch (Exception e)
        {
            Report(e, component, live ? "enabling" : "disabling");
        }
        if (!component.IsLive) component.EndSubscriptions(Until.Disabled); // also when its own hook has switched it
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
            if (!component.IsLive || component.IsStarted || component.IsDestroyed) continue;
            component.IsStarted = true;
            try
            {
                using (component.BeginSubscriptions(Until.Destroyed)) component.OnStarted();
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
        if (thing.IsDestroyed) return;
        Doom(thing);
        _doomed.Add(thing);
    }

    internal void DestroyNow(EngineObject thing)
    {
        Doom(thing);
        End(thing);
    }

    static void Doom(EngineObject thing)
    {
        thing.IsDestroyed = true;
        if (thing is not SceneObject sceneObject) return;
        foreach (var component in sceneObject.Components) component.IsDestroyed = true;
        for (int i = 0; i < sceneObject.ChildCount; i++) Doom(sceneObject.Child(i));
    }

    void EndDoomed()
    {
        for (int i = 0; i < _doomed.Count; i++) End(_doomed[i]); // hooks may doom more
        _doomed.Clear();
    }

    /// <summary>Runs the last hooks: first all of a tree are disabled, then all are destroyed. A second end does nothing.</summary>
    void End(EngineObject thing)
    {
        using var all = TempList<Component>.Rent();
        if (thing is SceneObject sceneObject)
        {
            Doom(sceneObject); // with what was added since
            sceneObject.GetComponentsWithChildren(all, inactive: true);
        }
        else
        {
            all.Add((Component)thing);
        }
        foreach (var component in all) Deactivate(component);
        foreach (var component in all) TellDestroyed(component);
        if (thing is SceneObject gone) gone.Leave();
        else all[0].ObjectOrNull?.Components.Remove(all[0]);
        TreeVersion++;
    }

    void TellDestroyed(Component component)
    {
        bool wasCreated = component.IsCreated;
        component.IsCreated = false;
        try
        {
            if (wasCreated) component.OnDestroyed();
        }
        catch (Exception e)
        {
            Report(e, component, "destruction");
        }
        component.EndAllSubscriptions();
    }

    /// <summary>Calls a rare hook on every created component of an active object, wherever it stands.</summary>
    void CallHooks(Hooks hook, string where, Action<Component> call)
    {
        using var all = TempList<Component>.Rent();
        foreach (var scene in Scenes.Opened)
            foreach (var root in scene.Roots) root.GetComponentsWithChildren(all);
        CallHooks(all, hook, where, call);
    }

    /// <summary>Also on what is switched off: it may be moved while it waits for its next use.</summary>
    internal void TellParentChanged(SceneObject moved)
    {
        using var all = TempList<Component>.Rent();
        moved.GetComponentsWithChildren(all, inactive: true);
        CallHooks(all, Hooks.ParentChanged, "change of parent", static component => component.OnParentChanged());
    }

    void CallHooks(List<Component> all, Hooks hook, string where, Action<Component> call)
    {
        foreach (var component in all)
        {
            if ((component.Hooks & hook) == 0 || !component.IsCreated || component.IsDestroyed) continue;
            try
            {
                call(component);
            }
            catch (Exception e)
            {
                Report(e, component, where);
            }
        }
    }
}
