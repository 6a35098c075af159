namespace Framework;

/// <summary>A view that passes its state on to the views linked to it: first they are shown or hidden, then its own hook runs.</summary>
public class BaseParentViewBehaviour : ABaseViewBehaviour, IParentViewBehaviour
{
    readonly List<ABaseViewBehaviour> _linkedViewBehaviors = new(10);
    bool _initialized, _stateChangeInProgress;
    int _reached; // the last one told by the walk that is on: who leaves must not take the next one's turn
    int _walks; // so far
    DelayToken? _currentToken, _overtaken;

    /// <summary>Linked when this view is created.</summary>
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
        if (_stateChangeInProgress || _currentToken != null) return; // the walk that is on reaches the newcomer too
        if (ShowState == ShowState.Shown) view.OnShowView(this);
        else if (ShowState == ShowState.Hidden) view.OnHideView(this);
    }

    public bool UnlinkViewBehavior(ABaseViewBehaviour view)
    {
        int index = _linkedViewBehaviors.IndexOf(view);
        if (index < 0) return false;
        _linkedViewBehaviors.RemoveAt(index);
        if (index <= _reached) _reached--;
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

    public override void OnShowView(IParentViewBehaviour? parentView = null) => ChangeState(parentView, shown: true);

    public override void OnHideView(IParentViewBehaviour? parentView = null) => ChangeState(parentView, shown: false);

    void ChangeState(IParentViewBehaviour? parentView, bool shown)
    {
        _stateChangeInProgress = _linkedViewBehaviors.Count > 0;
        try
        {
            if (shown) base.OnShowView(parentView);
            else base.OnHideView(parentView);
        }
        finally
        {
            _stateChangeInProgress = false;
        }
    }

    protected override void OnShowInternal()
    {
        if (TellLinked(static (view, parent) => view.OnShowView(parent), "showing")) OnShow();
    }

    protected override void OnHideInternal()
    {
        if (TellLinked(static (view, parent) => view.OnHideView(parent), "hiding")) OnHide();
    }

    /// <summary>Views may come and go meanwhile.</summary>
    /// <returns>False if one of them has changed the state of this view, which then has had its own hook.</returns>
    bool TellLinked(Action<ABaseViewBehaviour, BaseParentViewBehaviour> call, string operation)
    {
        int walk = ++_walks;
        if (_currentToken != null) (_overtaken, _currentToken) = (_currentToken, null);
        for (_reached = 0; _reached < _linkedViewBehaviors.Count; _reached++)
            SafeCall.Invoke(_linkedViewBehaviors[_reached], this, call, operation);
        return walk == _walks;
    }

    /// <summary>Shows only the linked views, as many as the token allows. The same token goes on where it stopped.</summary>
    public override void OnShowView(IParentViewBehaviour? parentView, DelayToken token, out bool completed) =>
        completed = TellSlice(parentView, token, shown: true);

    /// <summary>Hides only the linked views, as many as the token allows. The same token goes on where it stopped.</summary>
    public override void OnHideView(IParentViewBehaviour? parentView, DelayToken token, out bool completed) =>
        completed = TellSlice(parentView, token, shown: false);

    bool TellSlice(IParentViewBehaviour? parentView, DelayToken token, bool shown)
    {
        if (token == _overtaken) // all have been told something newer meanwhile
        {
            _overtaken = null;
            return true;
        }
        if (token != _currentToken) (_currentToken, _reached) = (token, -1);
        while (_reached + 1 < _linkedViewBehaviors.Count)
        {
            if (!token.ShouldExecute()) return false;
            var view = _linkedViewBehaviors[_reached + 1];
            if (view.IsExecutionDelayed)
            {
                bool completed;
                if (shown) view.OnShowView(parentView, token, out completed);
                else view.OnHideView(parentView, token, out completed);
                if (!completed) return false;
                if (_linkedViewBehaviors.ElementAtOrDefault(_reached + 1) == view) _reached++;
                continue;
            }
            _reached++;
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
