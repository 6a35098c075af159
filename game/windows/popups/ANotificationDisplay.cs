namespace Game;

/// <summary>A pop-up that shows one kind of reward. It stays open for the length of the first clip of its animator.</summary>
[OnComponents]
public interface INotificationDisplay
{
    SceneObject Object { get; }
    Animator Animator { get; }
    float AnimationLength { get; }

    /// <summary>Registers a handler that is called for each reward of the kind that this pop-up shows.</summary>
    void RegisterHandler(Action<INotificationDisplay, AEventRewardReceived> handler);

    void UnregisterAllHandlers();

    /// <summary>Fills the pop-up with the data of a reward.</summary>
    void Display(AEventRewardReceived reward);
}

/// <summary>A pop-up that announces won money, and from which this money flies to its counter.</summary>
[OnComponents]
public interface IMoneyPopUp
{
    SceneObject Object { get; }
    CurrencyID CurrencyID { get; }

    /// <summary>The picture from which the money flies.</summary>
    SceneObject Picture { get; }
}

public abstract class ANotificationDisplay<T> : Component, INotificationDisplay where T : AEventRewardReceived
{
    readonly List<Action<T>> _registeredHandlers = [];

    public required Animator Animator { get; init; }
    public float AnimationLength => Animator.FirstClipLength;

    public void RegisterHandler(Action<INotificationDisplay, AEventRewardReceived> handler)
    {
        Action<T> registered = reward => handler(this, reward);
        _registeredHandlers.Add(registered);
        UnitorGame.EventAggregator?.Register(registered);
    }

    public void UnregisterAllHandlers()
    {
        foreach (var handler in _registeredHandlers) UnitorGame.EventAggregator?.Unregister(handler);
        _registeredHandlers.Clear();
    }

    public void Display(AEventRewardReceived reward)
    {
        if (reward is T known) Display(known);
    }

    protected abstract void Display(T reward);
}
