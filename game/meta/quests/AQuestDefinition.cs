namespace Game;

/// <summary>
/// One kind of task: what counts for it, when it may be given, and what it brings. At most one quest has it at a time, and it listens to
/// the game only for that one.
/// </summary>
public abstract class AQuestDefinition : DataAsset
{
    readonly Subscriptions _hearing = new();
    bool _isInitialized;

    public required GameModeTermSelector TitleTerm { get; init; }

    /// <summary>May name the count as PARAM1.</summary>
    public required GameModeTermSelector DescTerm { get; init; }
    public int RequiredCount { get; init; } = 3;
    public required CurrencyReward CompletionReward { get; init; }

    /// <summary>A video multiplies the reward.</summary>
    public bool AllowMultiplyReward { get; init; } = true;

    /// <summary>The player has done it once more.</summary>
    public Signal IncrementSignal { get; } = new();

    public virtual bool SuppressQuestCompletedPopUp => false;

    /// <summary>The quest can lead the player to where it is done.</summary>
    public virtual bool HasRedirect => false;

    /// <summary>It is done by watching a video.</summary>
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
            _hearing.EndAll();
        }
    }

    /// <summary>Listens while the quest runs.</summary>
    protected void Subscribe<TListener>(ISubscribable<TListener>? source, TListener listener) where TListener : Delegate =>
        _hearing.Add(source, listener);

    protected virtual void InitializeInternal() { }

    protected virtual void TerminateInternal() { }

    /// <summary>Whether it makes sense to give it now.</summary>
    public virtual bool IsViable() => true;

    /// <summary>Whether there is such a task at all. Without it the quest ends at once.</summary>
    public virtual bool IsValid() => true;

    /// <summary>Opens the place where it is done.</summary>
    public virtual void Redirect() { }

    /// <summary>A new quest has begun.</summary>
    public virtual void OnActivated() { }
}
