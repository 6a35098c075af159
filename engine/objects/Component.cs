using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// A piece of behaviour on a <see cref="SceneObject"/>. Its constructor may change nothing but its own fields.
/// Life: created (all of a tree) → enabled (all) → started before the first frame → frames → disabled → destroyed.
/// </summary>
public abstract partial class Component : EngineObject
{
    SceneObject? _object;
    bool _enabled = true;

    internal readonly Hooks Hooks;

    /// <summary>Steps of its life: was created; stands on a living object; is enabled there; has had its start.</summary>
    internal bool IsCreated, IsAwake, IsLive, IsStarted;
    internal bool AwaitsStart, HasRoutines;

    /// <summary>The indices in the lists of per-frame hooks; -1 if the component is not in the list.</summary>
    internal int FrameIndex = -1, LateFrameIndex = -1, AnimateIndex = -1;

    protected Component() => Hooks = HookTable.Of(GetType());

    public SceneObject Object => _object!;

    internal SceneObject? ObjectOrNull { get => _object; set => _object = value; }

    public string Name => _object?.Name ?? GetType().Name;

    /// <summary>The component's own switch, whatever its object's state.</summary>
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

    /// <summary>Before the component's first frame.</summary>
    protected internal virtual void OnStarted() { }
    protected internal virtual void OnFrame() { }
    protected internal virtual void OnLateFrame() { }
    protected internal virtual void OnDisabled() { }
    protected internal virtual void OnDestroyed() { }

    /// <summary>The window was minimised or restored, or the game is about to end.</summary>
    protected internal virtual void OnPause(bool paused) { }
    protected internal virtual void OnFocus(bool focused) { }
    protected internal virtual void OnQuit() { }

    /// <summary>This object, or one above it, has another parent.</summary>
    protected internal virtual void OnParentChanged() { }

    /// <summary>Between the tweens and the late steps.</summary>
    internal virtual void OnAnimate() { }

    /// <summary>Its object was switched off, whether the component was on or not.</summary>
    internal virtual void OnObjectDisabled() { }

    /// <summary>The component was put on its object, which need not be in the game yet.</summary>
    internal virtual void OnAttached() { }

    public T? Get<T>() where T : class => _object!.Get<T>();

    /// <inheritdoc cref="SceneObject.GetComponentInParent"/>
    public T? GetComponentInParent<T>(bool inactive = false) where T : class => _object!.GetComponentInParent<T>(inactive);

    /// <inheritdoc cref="SceneObject.GetComponentInParents"/>
    public T? GetComponentInParents<T>() where T : class => _object!.GetComponentInParents<T>();
    public bool TryGetComponentInParent<T>([NotNullWhen(true)] out T? found) where T : class => _object!.TryGetComponentInParent(out found);

    /// <summary>The nearest one from the parent on.</summary>
    public T? GetComponentInParentExclusive<T>(bool inactive = false) where T : class => _object!.Parent?.GetComponentInParent<T>(inactive);

    /// <summary>The nearest one from the parent on, on inactive objects too.</summary>
    public T? GetComponentInParentsExclusive<T>() where T : class => _object!.Parent?.GetComponentInParents<T>();

    public T? GetInChildren<T>(bool inactive = false) where T : class => _object!.GetInChildren<T>(inactive);

    /// <summary>Runs the first step inside this call and goes on until it ends or the object is switched off.</summary>
    public Routine StartRoutine(IEnumerator steps) => Run.Current.Routines.Start(this, steps);

    public void StopRoutines() => Run.Current.Routines.StopAll(this);
}
