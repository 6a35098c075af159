namespace Game;

/// <summary>
/// Shows how near the next unit level is: full when the units on the board are worth two of the best one. Merging changes nothing,
/// since each level is worth twice the one below it.
/// </summary>
public sealed class NextUnitLevelProgressBar : AAutoGameModeBehaviour
{
    /// <summary>The bar is never shown emptier.</summary>
    const float MinFill = 0.15f;

    /// <summary>Units this far below the best one hardly count.</summary>
    const int MeaningfulLevels = 12;

    bool _isNewLevelPending;
    float _currentProgress;

    /// <summary>How the bar jumps when it gains.</summary>
    public float PunchMultiplier { get; init; } = 0.1f;
    public float PunchDuration { get; init; } = 0.3f;
    public int PunchVibrato { get; init; } = 3;
    public float PunchElasticity { get; init; } = 1;

    /// <summary>How much of the picture, at both of its ends, is always filled or never: round ones are open below.</summary>
    public float FillOffset { get; init; }

    public required DeltaProgressBarController ProgressBar { get; init; }

    /// <summary>Of the whole bar, which is gone once there is no next level.</summary>
    public required CanvasGroup CanvasGroup { get; init; }
    public required SceneObject PercentageText { get; init; }
    public required SceneObject ReadyGlow { get; init; }

    public bool IsMaxLvl => GameMode?.Economy.CurrentLastUnitLevelDiscovered >= GameMode?.Definition.GetMaxUnitLevel();

    /// <summary>From 0 to 1.</summary>
    public float GetCurrentProgress()
    {
        if (GameMode == null || IsMaxLvl) return 0;
        int best = GameMode.Economy.CurrentLastUnitLevelDiscovered;
        float threshold = Worth(Math.Max(best - MeaningfulLevels, 0)), needed = Worth(best) - threshold, sum = 0;
        foreach (var slot in GameMode.SaveData.Slots.Slots)
        {
            if (slot.Content is not UnitSO unit) continue;
            float worth = Worth(unit.Level);
            sum += worth > threshold ? worth - threshold : worth / 3;
        }
        return MinFill + (1 - MinFill) * Math.Clamp((sum - needed) / needed, 0, 1);
    }

    static float Worth(int level) => MathF.ScaleB(1, level);

    protected override void OnGameModeLinked()
    {
        Subscribe(Event.Of<EventNewUnitLevelReached>(), OnNewLevelReached);
        Subscribe(Event.Of<EventNewUnitLevelDiscovered>(), OnNewLevelDiscovered);
        Subscribe(GameMode!.SaveData.Slots.SignalOnChanged, OnSlotsChanged);
        _isNewLevelPending = false;
        JumpToProgress(GetCurrentProgress());
    }

    protected override void OnGameModeWillUnlink()
    {
        AGame.RemoveEOFCallback(Refresh);
    }

    /// <summary>The bar waits until the player has seen the new unit.</summary>
    void OnNewLevelReached(EventNewUnitLevelReached reached) => _isNewLevelPending = true;

    void OnNewLevelDiscovered(EventNewUnitLevelDiscovered discovered)
    {
        _isNewLevelPending = false;
        AGame.RemoveEOFCallback(Refresh);
        SetProgressBarFromTo(0, GetCurrentProgress());
    }

    /// <summary>A merge alone is three changes.</summary>
    void OnSlotsChanged() => AGame.AddEOFCallback(Refresh);

    void Refresh()
    {
        if (_isNewLevelPending) return;
        var (from, to) = (FillToProgress(ProgressBar.DisplayedProgress), GetCurrentProgress());
        SetProgressBarFromTo(from, to);
        if (from >= to) return;
        Tweens.Kill(Object, complete: true);
        Tween.Punch(() => Object.LocalScale, scale => Object.LocalScale = scale, new(PunchMultiplier), PunchDuration, PunchVibrato, PunchElasticity)
            .WithTarget(Object);
    }

    public void JumpToProgress(float progress)
    {
        ProgressBar.JumpToProgress(ProgressToFill(_currentProgress = progress));
        ShowWhetherReady();
    }

    public void SetProgressBarFromTo(float from, float to)
    {
        ProgressBar.SetProgressFromTo(ProgressToFill(from), ProgressToFill(_currentProgress = to));
        ShowWhetherReady();
    }

    public float ProgressToFill(float progress) => FillOffset + (1 - 2 * FillOffset) * progress;

    public float FillToProgress(float fill) => (fill - FillOffset) / (1 - 2 * FillOffset);

    void ShowWhetherReady()
    {
        bool isReady = _currentProgress >= 1;
        CanvasGroup.Alpha = IsMaxLvl ? 0 : 1;
        ReadyGlow.Active = isReady;
        PercentageText.Active = !isReady;
    }
}
