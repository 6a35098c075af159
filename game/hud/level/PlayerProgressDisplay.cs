using System.Globalization;

namespace Game;

/// <summary>
/// Shows the player's level and experience. A full bar waits until the pop-up for the new level is closed. Only then are the rewards paid,
/// and the rest of the game is notified of the new level.
/// </summary>
public sealed class PlayerProgressDisplay : AGameModeBehaviour
{
    /// <summary>The animations of the experience bar, which are played one after another.</summary>
    readonly List<Tween> _sequenceQueue = [];
    bool _isLastEnqueuedSequenceInterruptable, _isPaused;
    int _shownLvl, _shownXP, _rewardedLvl;
    (int XP, int Needed) _text;
    ProfileLevelUpSequenceAction? _announcement;

    public required ABaseDeltaProgressBarView ProgressBarView { get; init; }
    public required Label LevelText { get; init; }
    public required Label XPText { get; init; }
    public required LevelUpPopUp LevelUpPopUp { get; init; }

    /// <summary>
    /// The current animation of the experience bar, which is paused while the pop-up for a new level is open; null if there is none.
    /// </summary>
    public Tween? RunningSequence => _sequenceQueue.FirstOrDefault();

    Economy Economy => GameMode.Economy;

    /// <summary>
    /// Shows the player's saved level and experience. If the player has not received the rewards for some levels yet, the pop-ups for these
    /// levels come first.
    /// </summary>
    protected override void Initialize()
    {
        int level = Economy.GetPlayerLevel(), xp = Economy.PlayerLevelXP;
        ShowLevel(Economy.LastPlayerLevelRewardedFor);
        _shownLvl = level;
        if (_rewardedLvl >= level)
        {
            _shownXP = xp;
            SetFill((float)xp / Economy.GetPlayerNextLevelXPRequirement());
            return;
        }
        SetFill(0);
        for (int reached = _rewardedLvl + 1; reached <= level; reached++) OnPlayerLevelReached(reached);
        AddXP(xp);
    }

    protected override void ResetState()
    {
        _announcement?.Kill();
        _announcement = null;
        LevelUpPopUp.Cancel();
        foreach (var sequence in _sequenceQueue) sequence.Kill();
        _sequenceQueue.Clear();
        _isLastEnqueuedSequenceInterruptable = _isPaused = false;
        SetFill(0);
        _shownLvl = _shownXP = 0;
    }

    /// <summary>Adds experience to the bar. Each level that is reached fills the bar and opens a pop-up.</summary>
    public void AddXP(int xp)
    {
        _shownXP += xp;
        for (int needed; _shownXP >= (needed = Economy.GetPlayerLevelXPRequirement(_shownLvl)); _shownXP -= needed)
            OnPlayerLevelReached(++_shownLvl);
        float fill = (float)_shownXP / Economy.GetPlayerLevelXPRequirement(_shownLvl);
        EnqueueSequence(new TweenSequence().Append(TweenDeltaFill(fill)).Interval(0.6).Append(TweenMainFill(fill)), isInterruptable: true);
    }

    /// <summary>Fills the experience bar, and then opens the pop-up for the new level.</summary>
    public void OnPlayerLevelReached(int level) => EnqueueSequence(
        new TweenSequence().Append(TweenDeltaFill(1)).Append(TweenMainFill(1)).Call(() => ShowNewLevel(level)).Interval(0.15),
        isInterruptable: false);

    Tween TweenDeltaFill(float fill) => Tween.To(ProgressBarView.GetDeltaFill, ProgressBarView.SetDeltaFill, fill, 0.3f).WithEase(Eases.InQuad);

    Tween TweenMainFill(float fill) => Tween.To(ProgressBarView.GetMainFill, SetMainFill, fill, 0.5f).WithEase(Eases.InQuad);

    /// <summary>
    /// Queues an animation of the experience bar. When its turn comes, it starts from the fill that the bar has at that moment.
    /// </summary>
    /// <param name="sequence">An animation that has not started yet.</param>
    /// <param name="isInterruptable">Whether the animation is cancelled as soon as another one is queued.</param>
    public void EnqueueSequence(TweenSequence sequence, bool isInterruptable)
    {
        if (_isLastEnqueuedSequenceInterruptable && _sequenceQueue.Count > 0)
        {
            _sequenceQueue[^1].Kill();
            _sequenceQueue.RemoveAt(_sequenceQueue.Count - 1);
        }
        _isLastEnqueuedSequenceInterruptable = isInterruptable;
        _sequenceQueue.Add(sequence.WithTarget(this).OnComplete(OnSequenceComplete).Pause());
        PlayHead();
    }

    void OnSequenceComplete()
    {
        _sequenceQueue.RemoveAt(0);
        PlayHead();
    }

    public void SetPaused(bool pause)
    {
        _isPaused = pause;
        if (pause) RunningSequence?.Pause();
        else PlayHead();
    }

    void PlayHead()
    {
        if (!_isPaused) RunningSequence?.Play();
    }

    /// <summary>Opens the pop-up for a new level. The experience bar pauses until the pop-up is closed.</summary>
    public void ShowNewLevel(int level)
    {
        SetPaused(true);
        _announcement = new(LevelUpPopUp, new(level, GameMode), () => OnAnnounced(level));
        AGame.Service<ISequencer>()!.Append(_announcement, SequencerTracks.PopUps);
    }

    void OnAnnounced(int level)
    {
        var rewards = GrantRewardsForLevelUp(level);
        Economy.LastPlayerLevelRewardedFor = level;
        Economy.SignalOnPlayerLevelChanged.Dispatch(level, rewards);
        UnitorGame.EventAggregator?.Trigger(new EventProfileLvlIncreased(level));
        ShowLevel(level);
        SetFill(0);
        SetPaused(false);
    }

    /// <summary>
    /// Pays the coins and diamonds for a player level, and returns them by name. New slots are not given here, because their number follows
    /// from the player's level.
    /// </summary>
    public Dictionary<string, double> GrantRewardsForLevelUp(int level)
    {
        var rewards = new Dictionary<string, double>();
        Grant("Coins", Economy.LevelUpRewardType.Coins, GameModeCurrencyID.Primary);
        Grant("Diamonds", Economy.LevelUpRewardType.Diamonds, GameModeCurrencyID.Rare);
        return rewards;

        void Grant(string name, Economy.LevelUpRewardType type, GameModeCurrencyID role)
        {
            double amount = Economy.GetRewardByLevel(level, type);
            if (amount <= 0) return;
            var display = LevelUpPopUp.Displays.FirstOrDefault(display => display.Type == type).OrNull();
            Currency.Instance?.AddCurrency(new(GameMode.Definition.GetGameModeCurrency(role), amount), display?.Object.Position ?? default, save: true);
            rewards[name] = amount;
        }
    }

    void ShowLevel(int rewarded)
    {
        _rewardedLvl = rewarded;
        LevelText.Text = rewarded.ToString(CultureInfo.InvariantCulture);
    }

    public void SetFill(float fill)
    {
        ProgressBarView.SetDeltaFill(fill);
        SetMainFill(fill);
    }

    /// <summary>
    /// Fills the experience bar and updates its text, such as 20/50. While the pop-up for a new level is still to come, the text refers to
    /// the old level.
    /// </summary>
    void SetMainFill(float fill)
    {
        ProgressBarView.SetMainFill(fill);
        int needed = Economy.GetPlayerLevelXPRequirement(_rewardedLvl), xp = (int)MathF.Round(fill * needed);
        if (_text == (xp, needed)) return;
        _text = (xp, needed);
        XPText.Text = $"{FormatHelper.FormatLargeNumber(xp)}/{FormatHelper.FormatLargeNumber(needed)}";
    }
}
