using System.Collections;
using System.Globalization;

namespace Game;

/// <summary>Offers a bonus for a short time, then bursts. While nobody can press it that time stands still.</summary>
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
        double born = Math.Min(LinkedData!.TimeStamp, new DateTimeOffset(Run.Clock.UtcNow).ToUnixTimeSeconds()); // the clock was set back
        for (double age = new DateTimeOffset(Run.Clock.UtcNow).ToUnixTimeSeconds() - born; age < seconds;)
        {
            Show((float)(seconds - age), seconds);
            yield return null;
            age += SecondsAtHand;
        }
        yield return null; // it may just have been put on its place
        StartDestroyAnim();
    }

    void Show(float left, float of)
    {
        ExpirationFill.Fill = left / of;
        int whole = (int)MathF.Ceiling(left);
        if (_shownSeconds == whole) return;
        _shownSeconds = whole;
        CountdownNumber.Text = whole.ToString(CultureInfo.InvariantCulture);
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

    /// <summary>It bursts. Its place is free at once; the next box comes later.</summary>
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
