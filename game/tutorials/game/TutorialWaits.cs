using System.Collections;

namespace Game;

/// <summary>Looks once a frame, whatever becomes of the objects that the lesson is about.</summary>
public abstract class ARoutineWait : ATutorialWaitUntil
{
    Routine? _routine;

    protected sealed override void Begin()
    {
        _routine = UnitorGame.Instance!.StartRoutine(Run());

        IEnumerator Run()
        {
            yield return Steps();
            Complete();
        }
    }

    protected sealed override void End() => _routine?.Stop();

    /// <summary>The wait is over when these steps have ended.</summary>
    protected abstract IEnumerator Steps();
}

/// <summary>Until none has come in the place of the last one either.</summary>
public sealed class WaitForAllWindowsToClose : ARoutineWait
{
    /// <summary>Else it waits for one to open first.</summary>
    public bool SkipIfNoWindowsOpened { get; init; }

    static bool IsAnyOpen => UnitorGame.WindowMgr!.OpenedWindows.Count > 0;

    protected override IEnumerator Steps()
    {
        while (!SkipIfNoWindowsOpened && !IsAnyOpen) yield return null;
        while (IsAnyOpen)
        {
            while (IsAnyOpen) yield return null;
            yield return null;
        }
    }
}

/// <summary>The places of the board lie still.</summary>
public sealed class WaitForSlotAnimationsToFinish : ARoutineWait
{
    protected override IEnumerator Steps()
    {
        while (GameMode.CurrentIfReady?.SlotManager.IsTransitionInProgress == true) yield return null;
    }
}

/// <summary>A level in the mode that is played when the wait begins. What the player reaches in another one does not count.</summary>
public abstract class ALevelWait : ARoutineWait
{
    public int RequiredLevel { get; init; } = 1;

    protected sealed override IEnumerator Steps()
    {
        var awaited = GameMode.Current?.Definition;
        while (GameMode.CurrentIfReady is not { } mode || mode.Definition != awaited || GetLevel(mode.Economy) < RequiredLevel) yield return null;
    }

    protected abstract int GetLevel(Economy economy);
}

/// <summary>The level is celebrated and paid.</summary>
public sealed class WaitUntilProfileLevel : ALevelWait
{
    protected override int GetLevel(Economy economy) => economy.LastPlayerLevelRewardedFor;
}

public sealed class WaitUntilUnitLevel : ALevelWait
{
    protected override int GetLevel(Economy economy) => economy.CurrentLastUnitLevelDiscovered;
}

/// <summary>What is about to be shown has been shown.</summary>
public sealed class WaitUntilSequencerIsClear : ARoutineWait
{
    /// <summary>Seconds in which something has to begin.</summary>
    public float Timeout { get; init; } = 1;

    static bool IsPlaying => AGame.Service<ISequencer>() is { IsPlaying: true };

    protected override IEnumerator Steps()
    {
        for (float waited = 0; waited < Timeout && !IsPlaying; waited += Run.Clock.Delta) yield return null;
        while (IsPlaying) yield return null;
    }
}

public sealed class WaitUntilTimerExpires : ARoutineWait
{
    public required string TimerID { get; init; }

    /// <summary>Real seconds from one look at the timer to the next.</summary>
    public float UpdateFrequency { get; init; } = 0.25f;

    protected override IEnumerator Steps()
    {
        while (TimerManager.Instance?.Tm.IsTimerRunning(TimerID) == true) yield return Wait.RealSeconds(UpdateFrequency);
    }
}

/// <summary>Brings a row of a list into sight.</summary>
public sealed class ScrollToEntry : ATutorialWaitUntil
{
    Tween? _tween;

    /// <summary>What is scrolled: it has a <see cref="ScrollView"/>.</summary>
    public required ATutorialSceneObjectReference Scroller { get; init; }
    public required ATutorialSceneObjectReference Entry { get; init; }
    public float ScrollDuration { get; init; } = 0.15f;
    public float ExtraPadding { get; init; } = 20;

    protected override void Begin()
    {
        if (Scroller.GetValue()?.Get<ScrollView>() is not { } list || Entry.GetValue() is not { } entry)
        {
            Complete();
            return;
        }
        Area view = list.Viewport.GetScreenRect(), row = entry.GetScreenRect();
        float scale = list.Viewport.WorldScale.Y, above = row.Top + ExtraPadding * scale, below = row.Bottom - ExtraPadding * scale;
        float way = view.Top < above ? view.Top - above : view.Bottom > below ? view.Bottom - below : 0;
        if (way == 0) Complete();
        else
        {
            _tween = list.Content.TweenAnchoredY(list.Content.AnchoredPosition.Y + way / scale, ScrollDuration).WithEase(Eases.InOutCubic)
                .OnComplete(Complete);
        }
    }

    protected override void End() => _tween?.Kill();
}

/// <summary>The player gets something, and sees it until he goes on.</summary>
public abstract class AGiveTutorialReward : ATutorialWaitUntil
{
    protected sealed override void Begin() => GrantReward(Complete);

    public abstract void GrantReward(Action onClaimed);
}

public sealed class GiveTutorialCurrencyReward : AGiveTutorialReward
{
    public required CurrencyAmount CurrencyReward { get; init; }
    public SpriteSize RewardSpriteSize { get; init; } = SpriteSize.RewardMinor;

    public override void GrantReward(Action onClaimed)
    {
        Currency.Instance!.AddCurrency(CurrencyReward, save: true);
        var context = new ClaimCurrencyContext(CurrencyReward, RewardSpriteSize);
        if (UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.ClaimCurrency, context, _ => onClaimed()) == null) onClaimed();
    }
}
