using System.Collections;

namespace Game;

/// <summary>Waits with a routine that keeps running when objects of the tutorial are disabled or destroyed.</summary>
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

    /// <summary>Returns the routine that does the waiting. The wait is over when this routine has ended.</summary>
    protected abstract IEnumerator Steps();
}

/// <summary>Waits until all windows are closed and no new window has opened in the next frame.</summary>
public sealed class WaitForAllWindowsToClose : ARoutineWait
{
    /// <summary>Whether the wait ends at once if no window is open. If false, a window has to open and close first.</summary>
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

public sealed class WaitForSlotAnimationsToFinish : ARoutineWait
{
    protected override IEnumerator Steps()
    {
        while (GameMode.CurrentIfReady?.SlotManager.IsTransitionInProgress == true) yield return null;
    }
}

/// <summary>Waits until the player has reached a certain unit level or player level in the game mode in which the wait began.</summary>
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

/// <summary>Waits until the player has received the rewards for a player level.</summary>
public sealed class WaitUntilProfileLevel : ALevelWait
{
    protected override int GetLevel(Economy economy) => economy.LastPlayerLevelRewardedFor;
}

public sealed class WaitUntilUnitLevel : ALevelWait
{
    protected override int GetLevel(Economy economy) => economy.CurrentLastUnitLevelDiscovered;
}

/// <summary>Waits until all queued animations and pop-ups have been shown.</summary>
public sealed class WaitUntilSequencerIsClear : ARoutineWait
{
    /// <summary>The seconds to wait for the first animation or pop-up. If none begins in that time, the wait is over.</summary>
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

    /// <summary>The real seconds between two checks whether the timer <see cref="TimerID"/> is still running.</summary>
    public float UpdateFrequency { get; init; } = 0.25f;

    protected override IEnumerator Steps()
    {
        while (TimerManager.Instance?.Tm.IsTimerRunning(TimerID) == true) yield return Wait.RealSeconds(UpdateFrequency);
    }
}

/// <summary>Scrolls a list until one of its rows is visible.</summary>
public sealed class ScrollToEntry : ATutorialWaitUntil
{
    Tween? _tween;

    /// <summary>The object whose <see cref="ScrollView"/> is scrolled.</summary>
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
        float distance = view.Top < above ? view.Top - above : view.Bottom > below ? view.Bottom - below : 0;
        if (distance == 0) Complete();
        else
        {
            _tween = list.Content.TweenAnchoredY(list.Content.AnchoredPosition.Y + distance / scale, ScrollDuration).WithEase(Eases.InOutCubic)
                .OnComplete(Complete);
        }
    }

    protected override void End() => _tween?.Kill();
}

/// <summary>Gives the player a reward, and waits until the player has closed the window that shows it.</summary>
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
        var context = new ClaimCurrencyContext(CurrencyReward, RewardSpriteSize);
        bool isOpen = UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.ClaimCurrency, context, _ => onClaimed()) != null;
        Currency.Instance!.AddCurrency(CurrencyReward, save: true); // after the window has opened, because it would otherwise cover the flying money
        if (!isOpen) onClaimed();
    }
}
