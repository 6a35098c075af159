using System.Numerics;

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

    static readonly Vector3 PunchStrength = new(0.1f);
    const float PunchSeconds = 0.3f;
    const int PunchVibrato = 3;

    bool _isNewLevelPending;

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
        Hear(Event.Of<EventNewUnitLevelReached>(), OnNewLevelReached);
        Hear(Event.Of<EventNewUnitLevelDiscovered>(), OnNewLevelDiscovered);
        Hear(GameMode!.SaveData.Slots.SignalOnChanged, OnSlotsChanged);
        _isNewLevelPending = false;
        ProgressBar.JumpToProgress(GetCurrentProgress());
        ShowWhetherReady();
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
        SetProgressFromTo(0, GetCurrentProgress());
    }

    /// <summary>A merge alone is three changes.</summary>
    void OnSlotsChanged() => AGame.AddEOFCallback(Refresh);

    void Refresh()
    {
        if (_isNewLevelPending) return;
        var (from, to) = (ProgressBar.DisplayedProgress, GetCurrentProgress());
        SetProgressFromTo(from, to);
        if (from >= to) return;
        Tweens.Kill(Object, complete: true);
        Tween.Punch(() => Object.LocalScale, scale => Object.LocalScale = scale, PunchStrength, PunchSeconds, PunchVibrato).For(Object);
    }

    void SetProgressFromTo(float from, float to)
    {
        ProgressBar.SetProgressFromTo(from, to);
        ShowWhetherReady();
    }

    void ShowWhetherReady()
    {
        bool isReady = ProgressBar.Progress >= 1;
        CanvasGroup.Alpha = IsMaxLvl ? 0 : 1;
        ReadyGlow.Active = isReady;
        PercentageText.Active = !isReady;
    }
}
