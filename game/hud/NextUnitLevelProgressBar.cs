namespace Game;

/// <summary>
/// Shows how close the player is to the next unit level. Two units of the player's highest level fill the bar. Units of lower levels count
/// less.
/// </summary>
public sealed class NextUnitLevelProgressBar : AAutoGameModeBehaviour
{
    const float MinFill = 0.15f;

    /// <summary>
    /// Units that are at least this many levels below the player's best unit contribute only a third of the usual amount to the progress
    /// bar for the next unit level.
    /// </summary>
    const int MeaningfulLevels = 12;

    bool _isNewLevelPending;
    float _currentProgress;

    /// <summary>The fraction by which the whole progress bar is enlarged for a moment when the progress increases.</summary>
    public float PunchMultiplier { get; init; } = 0.1f;
    public float PunchDuration { get; init; } = 0.3f;
    public int PunchVibrato { get; init; } = 3;
    public float PunchElasticity { get; init; } = 1;

    /// <summary>
    /// The fraction of the sprite that is left out at each end of the progress bar. Needed for round bars that are open at the bottom.
    /// </summary>
    public float FillOffset { get; init; }

    public required DeltaProgressBarController ProgressBar { get; init; }

    /// <summary>Hides the progress bar for the next unit level once the player has a unit of the highest level.</summary>
    public required CanvasGroup CanvasGroup { get; init; }
    public required SceneObject PercentageText { get; init; }
    public required SceneObject ReadyGlow { get; init; }

    public bool IsMaxLvl => GameMode?.Economy.CurrentLastUnitLevelDiscovered >= GameMode?.Definition.GetMaxUnitLevel();

    /// <summary>Returns the progress to the next unit level, from <see cref="MinFill"/> to 1; 0 if there is no next level.</summary>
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

    /// <summary>Stops updates of the progress bar until the player has seen the new unit.</summary>
    void OnNewLevelReached(EventNewUnitLevelReached reached) => _isNewLevelPending = true;

    void OnNewLevelDiscovered(EventNewUnitLevelDiscovered discovered)
    {
        _isNewLevelPending = false;
        AGame.RemoveEOFCallback(Refresh);
        SetProgressBarFromTo(0, GetCurrentProgress());
    }

    /// <summary>Updates the progress bar at the end of the frame, because a single merge changes the slots several times.</summary>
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
