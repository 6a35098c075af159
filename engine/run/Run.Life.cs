namespace Engine;

/// <summary>Calls the hooks of components when they are created, enabled, started, disabled and destroyed.</summary>
public sealed partial class Run
{
    readonly List<Component> _waitingForStart = [];
    readonly List<EngineObject> _destroyed = [];

    /// <summary>
    /// Calls <see cref="Component.OnCreated"/> on the new components of several objects and their active children, then
    /// <see cref="Component.OnEnabled"/> on all enabled ones. These hooks may move, deactivate or destroy any of the objects.
    /// </summary>
    internal void Activate(params ReadOnlySpan<SceneObject> roots)
    {
        using var all = TempList<Component>.Rent();
        foreach (var root in roots) root.GetComponentsWithChildren(all);
        foreach (var component in all) Create(component);
        foreach (var component in all) Wake(component);
    }

    /// <summary>
    /// Calls <see cref="Component.OnCreated"/> on a component that was added to an active object, and <see cref="Component.OnEnabled"/> if
    /// it is enabled.
    /// </summary>
    internal void Activate(Component component)
    {
        Create(component);
        Wake(component);
    }

    void Create(Component component)
    {
        if (component.IsCreated || component.IsDestroyed || !component.Object.IsLive) return;
        component.IsCreated = true;
        CallHook(component, "creation", static component => component.OnCreated(), Until.Destroyed);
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
        component.LiveChanges++;
        SizeVersion++;
        _frames.Update(component);
        _lateFrames.Update(component);
        _animations.Update(component);
        if (live && !component.IsStarted && !component.AwaitsStart)
        {
            component.AwaitsStart = true;
            _waitingForStart.Add(component);
        }
        if (live) CallHook(component, "enabling", static component => component.OnEnabled(), Until.Disabled);
        else CallHook(component, "disabling", static component => component.OnDisabled());
        if (!component.IsLive) component.EndSubscriptions(Until.Disabled); // IsLive is read again, since OnEnabled or OnDisabled may have changed it
    }

    void StartComponents()
    {
        for (int i = 0; i < _waitingForStart.Count; i++)
        {
            var component = _waitingForStart[i];
            component.AwaitsStart = false;
            if (!component.IsLive || component.IsDestroyed) continue;
            component.IsStarted = true;
            CallHook(component, "start", static component => component.OnStarted(), Until.Destroyed);
        }
        _waitingForStart.Clear();
    }

    internal void Destroy(EngineObject thing)
    {
        if (thing.IsDestroyed) return;
        MarkDestroyed(thing);
        _destroyed.Add(thing);
    }

    static void MarkDestroyed(EngineObject thing)
    {
        thing.IsDestroyed = true;
        if (thing is not SceneObject sceneObject) return;
        foreach (var component in sceneObject.Components) component.IsDestroyed = true;
        for (int i = 0; i < sceneObject.ChildCount; i++) MarkDestroyed(sceneObject.Child(i));
    }

    void FinishDestruction()
    {
        for (int i = 0; i < _destroyed.Count; i++) DestroyNow(_destroyed[i]); // the hooks of destroyed objects can add further objects to the list
        _destroyed.Clear();
    }

    /// <summary>
    /// Destroys a component, or an object with its children. All their components are disabled before the first one is destroyed. A second
    /// call has no effect.
    /// </summary>
    internal void DestroyNow(EngineObject thing)
    {
        MarkDestroyed(thing); // also after Destroy, because components and children may have been added since
        using var all = TempList<Component>.Rent();
        if (thing is SceneObject sceneObject) sceneObject.GetComponentsWithChildren(all, inactive: true);
        else all.Add((Component)thing);
        foreach (var component in all) Deactivate(component);
        foreach (var component in all) NotifyDestroyed(component);
        if (thing is SceneObject gone) gone.Leave();
        else all[0].ObjectOrNull?.Components.Remove(all[0]);
        TreeVersion++;
    }

    void NotifyDestroyed(Component component)
    {
        if (component.IsCreated)
        {
            component.IsCreated = false;
            CallHook(component, "destruction", static component => component.OnDestroyed());
        }
        component.EndAllSubscriptions();
    }

    /// <summary>
    /// Calls a hook on the components of all active objects in the open scenes, also on disabled components. Searches all objects, so it is
    /// only for hooks that are rarely called.
    /// </summary>
    void CallHooks(Hooks hook, string where, Action<Component> call)
    {
        using var all = TempList<Component>.Rent();
        foreach (var scene in Scenes.Opened)
            foreach (var root in scene.Roots) root.GetComponentsWithChildren(all);
        CallHooks(all, hook, where, call);
    }

    /// <summary>
    /// Notifies the components of an object and of its children that the object has a new parent. Inactive objects are included, since
    /// pooled copies are moved while they are inactive.
    /// </summary>
    internal void NotifyParentChanged(SceneObject moved)
    {
        using var all = TempList<Component>.Rent();
        moved.GetComponentsWithChildren(all, inactive: true);
        CallHooks(all, Hooks.ParentChanged, "change of parent", static component => component.OnParentChanged());
    }

    void CallHooks(List<Component> all, Hooks hook, string where, Action<Component> call)
    {
        foreach (var component in all)
        {
            if ((component.Hooks & hook) != 0 && component.IsCreated && !component.IsDestroyed) CallHook(component, where, call);
        }
    }

    /// <summary>Calls a hook of a component. Subscriptions that are made in the hook end with <paramref name="until"/>.</summary>
    void CallHook(Component component, string where, Action<Component> call, Until until)
    {
        using (component.BeginSubscriptions(until)) CallHook(component, where, call);
    }

    /// <summary>
    /// Calls a hook of a component. An exception is only reported, so that it does not keep other components from being called.
    /// </summary>
    /// <param name="where">The name of the hook in the report of an exception.</param>
    void CallHook(Component component, string where, Action<Component> call)
    {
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
