namespace Framework;

public enum ShowState { Undefined, Hidden, Showing, Shown, Hiding }

public enum ViewBehaviourParentType
{
    /// <summary>The nearest parent view.</summary>
    Immediate,

    /// <summary>The nearest root of a view tree: a screen, a window or a <see cref="ScreenRootParentBehaviour"/>.</summary>
    Root,
}

public enum ViewBehaviourLinkType
{
    /// <summary>The view finds its parent view by itself, and links itself to it.</summary>
    Dynamic,
    Manual,
}

/// <summary>
/// The base class of all views. A view is visible while its parent view shows it, its object is active and <see cref="ForceHide"/> is
/// false. <see cref="OnShow"/> and <see cref="OnHide"/> run whenever that changes.
/// </summary>
public abstract class ABaseViewBehaviour : EventBehaviour
{
    public const string UNLINK_VIEW_REQUEST_EVENT = "__VIEW_UNLINK__";

    bool _isForceHidden;

    /// <summary>Raised when the view is being destroyed, before it is hidden.</summary>
    public event Action<ABaseViewBehaviour>? OnViewDestroyed;

    /// <summary>Whether the parent view wants this view to be visible.</summary>
    public bool IsViewVisible { get; set; }
    public ShowState ShowState { get; private set; }
    public bool IsVisible => ShowState == ShowState.Shown;
    public bool IsLinked { get; internal set; }

    /// <summary>Whether showing or hiding this view can be spread over several frames.</summary>
    public virtual bool IsExecutionDelayed => false;

    /// <summary>Whether the view stays hidden even if its parent view shows it.</summary>
    public bool ForceHide
    {
        get => _isForceHidden;
        set
        {
            _isForceHidden = value;
            UpdateVisibility(value ? ShowState.Hidden : ShowState.Shown);
        }
    }

    public virtual void OnShowView(IParentViewBehaviour? parentView = null)
    {
        IsViewVisible = true;
        UpdateVisibility(ShowState.Shown);
    }

    public virtual void OnHideView(IParentViewBehaviour? parentView = null)
    {
        IsViewVisible = false;
        UpdateVisibility(ShowState.Hidden);
    }

    /// <summary>Shows the view. Used when a whole tree of views is shown over several frames.</summary>
    public virtual void OnShowView(IParentViewBehaviour? parentView, DelayToken token, out bool completed)
    {
        completed = true;
        OnShowView(parentView);
    }

    /// <summary>Hides the view. Used when a whole tree of views is hidden over several frames.</summary>
    public virtual void OnHideView(IParentViewBehaviour? parentView, DelayToken token, out bool completed)
    {
        completed = true;
        OnHideView(parentView);
    }

    protected virtual void OnShow() { }

    protected virtual void OnHide() { }

    protected virtual void OnShowInternal() => OnShow();

    protected virtual void OnHideInternal() => OnHide();

    protected internal virtual void OnLinked(IParentViewBehaviour parentViewBehaviour) { }

    protected internal virtual void OnUnlinked() { }

    protected override void OnEnabled() => UpdateVisibility(ShowState.Shown);

    protected override void OnDisabled() => UpdateVisibility(ShowState.Hidden);

    protected override void OnDestroyed()
    {
        OnViewDestroyed?.Invoke(this);
        if (IsViewVisible) OnHideView();
        base.OnDestroyed();
    }

    /// <summary>Shows or hides the view, unless its parent view, its object or <see cref="ForceHide"/> requires the opposite.</summary>
    void UpdateVisibility(ShowState desired)
    {
        var actual = IsViewVisible && Object.ActiveInHierarchy && !_isForceHidden ? ShowState.Shown : ShowState.Hidden;
        if (desired != actual || desired == ShowState) return;
        ShowState = desired;
        try
        {
            if (desired == ShowState.Hidden) OnHideInternal();
            else
                using (BeginSubscriptions(Until.Hidden)) OnShowInternal();
        }
        finally
        {
            if (ShowState == ShowState.Hidden) EndSubscriptions(Until.Hidden); // OnShow and OnHide may have changed the state again
        }
    }

    public void UnlinkFromParentBehaviour() => SendGameEvent(UNLINK_VIEW_REQUEST_EVENT, this, skipSelfHandle: true);

    /// <param name="exclusive">Whether to begin the search with the parent of the view's object, instead of the object itself.</param>
    public IParentViewBehaviour? GetParentViewBehaviour(ViewBehaviourParentType parentType, bool exclusive = false)
    {
        var start = exclusive ? Object.Parent : Object;
        return parentType == ViewBehaviourParentType.Root
            ? start.OrNull()?.GetComponentInParents<IRootParentBehaviour>()
            : start.OrNull()?.GetComponentInParents<IParentViewBehaviour>();
    }

    /// <returns>False if there is no parent view.</returns>
    public bool FindAndLinkToParentBehaviour(ViewBehaviourParentType parentType, bool exclusive = false)
    {
        var parent = GetParentViewBehaviour(parentType, exclusive);
        parent?.LinkViewBehavior(this);
        return parent != null;
    }

    public T? GetRootParentViewBehaviour<T>() where T : class, IRootParentBehaviour =>
        (T?)Object.GetComponentInParents<IRootParentBehaviour>();

    /// <summary>Links the view to its new parent view after its object was moved in the hierarchy.</summary>
    protected void Relink(ViewBehaviourParentType parentType, bool exclusive)
    {
        var parent = GetParentViewBehaviour(parentType, exclusive);
        if (parent != null && parent.IsViewBehaviorLinked(this)) return;
        UnlinkFromParentBehaviour();
        parent?.LinkViewBehavior(this);
    }
}
