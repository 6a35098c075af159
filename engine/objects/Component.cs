using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// Adds behaviour to a <see cref="SceneObject"/>. The constructor must not change anything but the component's own fields. The hooks are
/// called in this order: <see cref="OnCreated"/> on all components of a new object and its active children, <see cref="OnEnabled"/> on the
/// enabled ones, <see cref="OnStarted"/>, then <see cref="OnFrame"/> and <see cref="OnLateFrame"/> in each frame, <see cref="OnDisabled"/>
/// and <see cref="OnDestroyed"/>.
/// </summary>
public abstract partial class Component : EngineObject
{
    SceneObject? _object;
    bool _enabled = true;

    internal readonly Hooks Hooks;

    /// <summary>
    /// The stages of a component's life, in this order: it was created; its object is active in a scene; the component is enabled there,
    /// too; it was started.
    /// </summary>
    internal bool IsCreated, IsAwake, IsLive, IsStarted;
    internal bool AwaitsStart, HasRoutines;

    /// <summary>How often <see cref="IsLive"/> has changed.</summary>
    internal int LiveChanges;

    protected Component() => Hooks = HookTable.Of(GetType());

    public SceneObject Object => _object!;

    internal SceneObject? ObjectOrNull { get => _object; set => _object = value; }

    public string Name => _object?.Name ?? GetType().Name;

    /// <summary>Whether this component itself is switched on, no matter whether its object is active.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value) return;
            _enabled = value;
            if (IsAwake) Run.Current.SetLive(this, value);
        }
    }

    public bool IsActiveAndEnabled => _enabled && !IsDestroyed && _object is { ActiveInHierarchy: true };

    protected internal virtual void OnCreated() { }
    protected internal virtual void OnEnabled() { }

    /// <summary>Called once, before the first call of <see cref="OnFrame"/>.</summary>
    protected internal virtual void OnStarted() { }
    protected internal virtual void OnFrame() { }
    protected internal virtual void OnLateFrame() { }
    protected internal virtual void OnDisabled() { }
    protected internal virtual void OnDestroyed() { }

    /// <summary>
    /// Called when the game pauses or continues: when its window is minimised or restored (unless <see cref="Device.RunsInBackground"/> is
    /// true), when the computer has slept or its clock was set, and before the game ends.
    /// </summary>
    protected internal virtual void OnPause(bool paused) { }
    protected internal virtual void OnFocus(bool focused) { }
    protected internal virtual void OnQuit() { }

    /// <summary>Called when this object, or one above it in the tree, has been moved to another parent.</summary>
    protected internal virtual void OnParentChanged() { }

    /// <summary>
    /// Called in each frame, after the tweens and before <see cref="OnLateFrame"/>. Components that are enabled later in the frame get this
    /// call before the frame is drawn.
    /// </summary>
    internal virtual void OnAnimate() { }

    /// <summary>Called when the component's object is deactivated or destroyed, even if the component itself is disabled.</summary>
    internal virtual void OnObjectDisabled() { }

    /// <summary>Called when the component has been added to an object, which may not belong to a scene yet.</summary>
    internal virtual void OnAttached() { }

    public T? Get<T>() where T : class => _object!.Get<T>();

    /// <inheritdoc cref="SceneObject.GetComponentInParent"/>
    public T? GetComponentInParent<T>(bool inactive = false) where T : class => _object!.GetComponentInParent<T>(inactive);

    /// <inheritdoc cref="SceneObject.GetComponentInParents"/>
    public T? GetComponentInParents<T>() where T : class => _object!.GetComponentInParents<T>();
    public bool TryGetComponentInParent<T>([NotNullWhen(true)] out T? found) where T : class => _object!.TryGetComponentInParent(out found);

    /// <summary>Returns the nearest component of this type above this object in the tree, or null.</summary>
    public T? GetComponentInParentExclusive<T>(bool inactive = false) where T : class => _object!.Parent?.GetComponentInParent<T>(inactive);

    /// <summary>
    /// Returns the nearest component of this type above this object in the tree, or null. Searches inactive objects, too.
    /// </summary>
    public T? GetComponentInParentsExclusive<T>() where T : class => _object!.Parent?.GetComponentInParents<T>();

    public T? GetInChildren<T>(bool inactive = false) where T : class => _object!.GetInChildren<T>(inactive);

    /// <summary>
    /// Starts a routine and runs its first step before this method returns. The routine continues in later frames, or at the end of this
    /// frame if it yields <see cref="Wait.EndOfFrame"/>. It is stopped when the object is deactivated or destroyed, but not when the
    /// component is disabled.
    /// </summary>
    public Routine StartRoutine(IEnumerator steps) => Run.Current.Routines.Start(this, steps);

    public void StopRoutines() => Run.Current.Routines.StopAll(this);
}
