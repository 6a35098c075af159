namespace Framework;

public enum ShowState { Undefined, Hidden, Showing, Shown, Hiding }

public enum ViewBehaviourParentType
{
    /// <summary>Belongs to the nearest parent view.</summary>
    Immediate,

    /// <summary>The nearest root of a tree: a screen or a window.</summary>
    Root,
}

public enum ViewBehaviourLinkType
{
    /// <summary>The view finds its parent itself.</summary>
    Dynamic,
    Manual,
}

/// <summary>
/// Base of every view. It is shown while its parent shows it, its object is active and nobody force-hides it; the hooks run exactly
/// when that changes.
/// </summary>
public abstract class ABaseViewBehaviour : EventBehaviour
{
    public const string UNLINK_VIEW_REQUEST_EVENT = "__VIEW_UNLINK__";

    bool _isForceHidden;

    /// <summary>Raised first when the view is destroyed.</summary>
    public event Action<ABaseViewBehaviour>? OnViewDestroyed;

    /// <summary>Whether the parent wants it to be seen.</summary>
    public bool IsViewVisible { get; set; }
    public ShowState ShowState { get; private set; }
    public bool IsVisible => ShowState == ShowState.Shown;
    public bool IsLinked { get; internal set; }

    /// <summary>Whether a walk in slices can stop within this view.</summary>
    public virtual bool IsExecutionDelayed => false;

    /// <summary>Keeps the view hidden whatever the parent asks.</summary>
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

    /// <summary>As one step of a walk in slices.</summary>
    public virtual void OnShowView(IParentViewBehaviour? parentView, DelayToken token, out bool completed)
    {
        completed = true;
        OnShowView(parentView);
    }

    /// <summary>As one step of a walk in slices.</summary>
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

    /// <summary>Does nothing unless the view should really have the desired state and does not have it yet.</summary>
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
            if (ShowState == ShowState.Hidden) EndSubscriptions(Until.Hidden); // also when its own hook has changed it
        }
    }

    public void UnlinkFromParentBehaviour() => SendGameEvent(UNLINK_VIEW_REQUEST_EVENT, this, skipSelfHandle: true);

    /// <param name="exclusive">Starts above the own object.</param>
    public IParentViewBehaviour? GetParentViewBehaviour(ViewBehaviourParentType parentType, bool exclusive = false)
    {
        var start = exclusive ? Object.Parent : Object;
        return parentType == ViewBehaviourParentType.Root
            ? start.OrNull()?.GetComponentInParents<IRootParentBehaviour>()
            : start.OrNull()?.GetComponentInParents<IParentViewBehaviour>();
    }

    /// <returns>False when there is none.</returns>
    public bool FindAndLinkToParentBehaviour(ViewBehaviourParentType parentType, bool exclusive = false)
    {
        var parent = GetParentViewBehaviour(parentType, exclusive);
        parent?.LinkViewBehavior(this);
        return parent != null;
    }

    public T? GetRootParentViewBehaviour<T>() where T : class, IRootParentBehaviour =>
        (T?)Object.GetComponentInParents<IRootParentBehaviour>();

    /// <summary>After its object moved in the tree.</summary>
    protected void Relink(ViewBehaviourParentType parentType, bool exclusive)
    {
        var parent = GetParentViewBehaviour(parentType, exclusive);
        if (parent != null && parent.IsViewBehaviorLinked(this)) return;
        UnlinkFromParentBehaviour();
        parent?.LinkViewBehavior(this);
    }
}
