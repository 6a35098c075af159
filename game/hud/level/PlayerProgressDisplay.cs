using System.Globalization;

namespace Game;

/// <summary>
/// Level and experience of the player. The economy is ahead of it: here each full bar waits for the celebration of its level, and only
/// when that is over the level is paid and made known to the game.
/// </summary>
public sealed class PlayerProgressDisplay : AGameModeBehaviour
{
    /// <summary>Movements of the bar, played one after another.</summary>
    readonly List<Tween> _sequenceQueue = [];
    bool _isLastEnqueuedSequenceInterruptable, _isPaused;
    int _shownLvl, _shownXP, _rewardedLvl;
    (int XP, int Needed) _text;
    ProfileLevelUpSequenceAction? _announcement;

    public required ABaseDeltaProgressBarView ProgressBarView { get; init; }
    public required Label LevelText { get; init; }
    public required Label XPText { get; init; }
    public required LevelUpPopUp LevelUpPopUp { get; init; }

    /// <summary>The movement that is played, or held back by a celebration.</summary>
    public Tween? RunningSequence => _sequenceQueue.FirstOrDefault();

    Economy Economy => GameMode.Economy;

    /// <summary>Levels that were reached but never celebrated come first.</summary>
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

    /// <summary>Moves the bar, through as many levels as that takes.</summary>
    public void AddXP(int xp)
    {
        _shownXP += xp;
        for (int needed; _shownXP >= (needed = Economy.GetPlayerLevelXPRequirement(_shownLvl)); _shownXP -= needed)
            OnPlayerLevelReached(++_shownLvl);
        float fill = (float)_shownXP / Economy.GetPlayerLevelXPRequirement(_shownLvl);
        EnqueueSequence(new TweenSequence().Append(TweenDeltaFill(fill)).Interval(0.6).Append(TweenMainFill(fill)), isInterruptable: true);
    }

    /// <summary>Fills the bar, and celebrates the level once it is full.</summary>
    public void OnPlayerLevelReached(int level) => EnqueueSequence(
        new TweenSequence().Append(TweenDeltaFill(1)).Append(TweenMainFill(1)).Call(() => ShowNewLevel(level)).Interval(0.15),
        isInterruptable: false);

    Tween TweenDeltaFill(float fill) => Tween.To(ProgressBarView.GetDeltaFill, ProgressBarView.SetDeltaFill, fill, 0.3f).WithEase(Eases.InQuad);

    Tween TweenMainFill(float fill) => Tween.To(ProgressBarView.GetMainFill, SetMainFill, fill, 0.5f).WithEase(Eases.InQuad);

    /// <summary>It begins from wherever the bar stands when its turn comes.</summary>
    /// <param name="sequence">Just made.</param>
    /// <param name="isInterruptable">The next one takes its place.</param>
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

    /// <summary>Holds the full bar until the celebration is over.</summary>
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

    /// <summary>What else the level brings follows from the level itself.</summary>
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
            Currency.Instance?.AddCurrency(new(GameMode.Definition.GetGameModeCurrency(role), amount), save: true);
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

    /// <summary>The text counts along, in the experience of the level in the star.</summary>
    void SetMainFill(float fill)
    {
        ProgressBarView.SetMainFill(fill);
        int needed = Economy.GetPlayerLevelXPRequirement(_rewardedLvl), xp = (int)MathF.Round(fill * needed);
        if (_text == (xp, needed)) return;
        _text = (xp, needed);
        XPText.Text = $"{FormatHelper.FormatLargeNumber(xp)}/{FormatHelper.FormatLargeNumber(needed)}";
    }
}
