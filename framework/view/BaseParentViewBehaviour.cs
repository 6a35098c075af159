namespace Framework;

/// <summary>
/// A view that shows and hides its linked child views together with itself. OnShow and OnHide of the child views run before those of this
/// view.
/// </summary>
public class BaseParentViewBehaviour : ABaseViewBehaviour, IParentViewBehaviour
{
    readonly List<ABaseViewBehaviour> _linkedViewBehaviors = new(10);
    bool _initialized, _stateChangeInProgress;
    int _lastNotified; // index of the linked view that was last notified of being shown or hidden
    int _notifications; // how often NotifyLinked was called, to detect a call during another one
    DelayToken? _currentToken, _outdatedToken;

    /// <summary>Views that become child views of this view when it is created. They are then shown and hidden together with it.</summary>
    public IReadOnlyList<ABaseViewBehaviour> ManualChildViewBehaviours { get; init; } = [];

    protected override void OnCreated() => Init();

    void Init()
    {
        if (_initialized) return;
        _initialized = true;
        foreach (var view in ManualChildViewBehaviours) Link(view);
    }

    public override bool IsExecutionDelayed => true;

    public void LinkViewBehavior(ABaseViewBehaviour view)
    {
        Init();
        Link(view);
    }

    void Link(ABaseViewBehaviour view)
    {
        if (_linkedViewBehaviors.Contains(view)) return;
        AddChildBehaviour(view);
        _linkedViewBehaviors.Add(view);
        view.OnViewDestroyed += OnLinkedBehaviorDestroyed;
        view.IsLinked = true;
        view.OnLinked(this);
        if (_stateChangeInProgress || _currentToken != null) return; // the loop that notifies all linked views will also reach this one
        if (ShowState == ShowState.Shown) view.OnShowView(this);
        else if (ShowState == ShowState.Hidden) view.OnHideView(this);
    }

    public bool UnlinkViewBehavior(ABaseViewBehaviour view)
    {
        int index = _linkedViewBehaviors.IndexOf(view);
        if (index < 0) return false;
        _linkedViewBehaviors.RemoveAt(index);
        if (index <= _lastNotified) _lastNotified--;
        view.OnViewDestroyed -= OnLinkedBehaviorDestroyed;
        RemoveChildBehaviour(view);
        view.IsLinked = false;
        view.OnUnlinked();
        return true;
    }

    public bool IsViewBehaviorLinked(ABaseViewBehaviour view) => _linkedViewBehaviors.Contains(view);

    void OnLinkedBehaviorDestroyed(ABaseViewBehaviour view)
    {
        if (view.IsViewVisible) view.OnHideView(this);
        UnlinkViewBehavior(view);
    }

    protected override void OnShowInternal()
    {
        if (NotifyLinked(static (view, parent) => view.OnShowView(parent), "showing")) OnShow();
    }

    protected override void OnHideInternal()
    {
        if (NotifyLinked(static (view, parent) => view.OnHideView(parent), "hiding")) OnHide();
    }

    /// <summary>Shows or hides all linked views, including views that are linked during this call.</summary>
    /// <returns>False if this view was shown or hidden again during the call. The caller must then skip its own OnShow or OnHide, because
    /// it is outdated.</returns>
    bool NotifyLinked(Action<ABaseViewBehaviour, BaseParentViewBehaviour> call, string operation)
    {
        int notification = ++_notifications;
        if (_currentToken != null) (_outdatedToken, _currentToken) = (_currentToken, null);
        _stateChangeInProgress = true;
        for (_lastNotified = 0; _lastNotified < _linkedViewBehaviors.Count; _lastNotified++)
            SafeCall.Invoke(_linkedViewBehaviors[_lastNotified], this, call, operation);
        _stateChangeInProgress = false;
        return notification == _notifications;
    }

    /// <summary>
    /// Shows as many linked views as the token allows in this frame, but not this view itself. To be called again with the same token until
    /// <paramref name="completed"/> is true.
    /// </summary>
    public override void OnShowView(IParentViewBehaviour? parentView, DelayToken token, out bool completed) =>
        completed = NotifySome(parentView, token, shown: true);

    /// <summary>
    /// Hides as many linked views as the token allows in this frame, but not this view itself. To be called again with the same token until
    /// <paramref name="completed"/> is true.
    /// </summary>
    public override void OnHideView(IParentViewBehaviour? parentView, DelayToken token, out bool completed) =>
        completed = NotifySome(parentView, token, shown: false);

    bool NotifySome(IParentViewBehaviour? parentView, DelayToken token, bool shown)
    {
        if (token == _outdatedToken) // another call has shown or hidden all linked views in the meantime
        {
            _outdatedToken = null;
            return true;
        }
        if (token != _currentToken) (_currentToken, _lastNotified) = (token, -1);
        while (_lastNotified + 1 < _linkedViewBehaviors.Count)
        {
            if (!token.ShouldExecute()) return false;
            var view = _linkedViewBehaviors[_lastNotified + 1];
            if (view.IsExecutionDelayed)
            {
                bool completed;
                if (shown) view.OnShowView(parentView, token, out completed);
                else view.OnHideView(parentView, token, out completed);
                if (!completed) return false;
                if (_linkedViewBehaviors.ElementAtOrDefault(_lastNotified + 1) == view) _lastNotified++;
                continue;
            }
            _lastNotified++;
            SafeCall.Invoke(view, (parentView, shown), static (view, step) =>
            {
                if (step.shown) view.OnShowView(step.parentView);
                else view.OnHideView(step.parentView);
            }, "walk over views");
            token.DecrementForcedExecutions();
        }
        _currentToken = null;
        return true;
    }

    protected override void SendGameEvent_Internal(string eventID, object? param)
    {
        if (eventID == UNLINK_VIEW_REQUEST_EVENT) UnlinkViewBehavior((ABaseViewBehaviour)param!);
        else base.SendGameEvent_Internal(eventID, param);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        foreach (var view in _linkedViewBehaviors)
        {
            view.OnHideView(this);
            view.OnViewDestroyed -= OnLinkedBehaviorDestroyed;
            view.IsLinked = false;
            view.OnUnlinked();
        }
        _linkedViewBehaviors.Clear();
    }
}
