namespace Game;

/// <summary>
/// A type of quest: what counts as progress, when the player can get it, and what the reward is. The player has at most one quest of each
/// type at a time. Nothing is counted while the player has no quest of this type.
/// </summary>
public abstract class AQuestDefinition : DataAsset
{
    readonly Subscriptions _subscriptions = new();
    bool _isInitialized;

    public required GameModeTermSelector TitleTerm { get; init; }

    /// <summary>The description of the quest. It can contain the required count as PARAM1.</summary>
    public required GameModeTermSelector DescTerm { get; init; }
    public int RequiredCount { get; init; } = 3;
    public required CurrencyReward CompletionReward { get; init; }

    /// <summary>Whether the player can multiply the reward with a video.</summary>
    public bool AllowMultiplyReward { get; init; } = true;

    /// <summary>Dispatched when the player has made one more step towards completing the quest.</summary>
    public Signal IncrementSignal { get; } = new();

    public virtual bool SuppressQuestCompletedPopUp => false;

    /// <summary>Whether the quest has a button that opens the window or the game mode in which the player can do the quest.</summary>
    public virtual bool HasRedirect => false;

    /// <summary>Whether the quest has a button to watch a video, because videos complete it.</summary>
    public virtual bool HasWatchAdButton => false;

    public void Initialize()
    {
        if (_isInitialized) return;
        _isInitialized = true;
        InitializeInternal();
    }

    public void Terminate()
    {
        if (!_isInitialized) return;
        _isInitialized = false;
        try
        {
            TerminateInternal();
        }
        finally
        {
            _subscriptions.EndAll();
        }
    }

    /// <summary>Adds a listener that <see cref="Terminate"/> removes.</summary>
    protected void Subscribe<TListener>(ISubscribable<TListener>? source, TListener listener) where TListener : Delegate =>
        _subscriptions.Add(source, listener);

    protected virtual void InitializeInternal() { }

    protected virtual void TerminateInternal() { }

    /// <summary>Whether it makes sense to give the player this quest now.</summary>
    public virtual bool IsViable() => true;

    /// <summary>Whether this quest is possible in the game. If not, it is cancelled as soon as it is given or loaded.</summary>
    public virtual bool IsValid() => true;

    /// <summary>Opens the window or the game mode in which the player can do this quest.</summary>
    public virtual void Redirect() { }

    /// <summary>Called when the player gets a new quest of this type, but not when a saved one is loaded.</summary>
    public virtual void OnActivated() { }
}
