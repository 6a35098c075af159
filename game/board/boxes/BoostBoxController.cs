using System.Collections;
using System.Globalization;

namespace Game;

/// <summary>
/// A box that offers a bonus for a short time and then disappears. The countdown pauses, for example, while the board is hidden or a
/// tutorial is running. It continues while the game is closed.
/// </summary>
public sealed class BoostBoxController : ABaseBoxController<BoostBoxSO>
{
    int _shownSeconds;

    public required Image ExpirationFill { get; init; }
    public required Label CountdownNumber { get; init; }

    BoostBoxBonusManager Bonuses => GameMode.BoostBoxBonusManager!;

    public override BoxQuality BoxQuality => BoxQuality.Boost;
    public bool CanBeOpened { get; private set; }
    public override bool IsCurrentlyDraggable => CanBeOpened;
    public override bool IsCurrentlyClickable => CanBeOpened;
    public override bool CanCurrentlyReceiveDragEvents => CanBeOpened;
    public override bool CanBeThrownAway => true;

    protected override void Initialize(bool isOnLoad)
    {
        base.Initialize(isOnLoad);
        CanBeOpened = true;
        StartRoutine(Expire());
    }

    IEnumerator Expire()
    {
        float seconds = BoostBoxBonusManager.Config.ExpirationDuration;
        // If the system clock was set back, this boost box can have a creation time in the future. Its countdown then starts anew.
        double createdAt = Math.Min(LinkedData!.TimeStamp, new DateTimeOffset(Run.Clock.UtcNow).ToUnixTimeSeconds());
        for (double age = new DateTimeOffset(Run.Clock.UtcNow).ToUnixTimeSeconds() - createdAt; age < seconds;)
        {
            ShowRemainingTime((float)(seconds - age), seconds);
            yield return null;
            age += AgeDelta;
        }
        yield return null; // otherwise, StartDestroyAnim could run before the box is assigned to its slot
        StartDestroyAnim();
    }

    void ShowRemainingTime(float secondsLeft, float totalSeconds)
    {
        ExpirationFill.Fill = secondsLeft / totalSeconds;
        int wholeSeconds = (int)MathF.Ceiling(secondsLeft);
        if (_shownSeconds == wholeSeconds) return;
        _shownSeconds = wholeSeconds;
        CountdownNumber.Text = wholeSeconds.ToString(CultureInfo.InvariantCulture);
    }

    public override bool ProcessClick()
    {
        if (!CanBeOpened) return false;
        Bonuses.ShowBonusWindow((BonusType)LinkedData!.CargoType, claimed =>
        {
            if (claimed) StartDestroyAnim();
        });
        return true;
    }

    /// <summary>
    /// Plays the animation in which this boost box disappears, frees its slot at once, and starts the wait for the next one.
    /// </summary>
    public void StartDestroyAnim()
    {
        if (!CanBeOpened) return;
        CanBeOpened = false;
        if (GameMode.SlotManager.GetSlotByContent(this) is { } slot) slot.Content = null;
        Bonuses.RestartCooldownTimer();
        Animator.Trigger("OpenImmediately");
    }

    public override void OnThrownAway() => Bonuses.RestartCooldownTimer();
}
