using System.Collections;

namespace Game;

/// <summary>
/// A box that asks the player to rate the game. If it is ignored, it disappears, and only comes back after the player has reached higher
/// unit levels.
/// </summary>
public sealed class RateBoxController : ABaseBoxController<RateBoxSO>
{
    const float SecondsUntilRemoval = 30;

    /// <summary>The number of golden boxes that the player gets for rating the game with five stars.</summary>
    public const int GoldenBoxes = 5;

    Routine? _removal;

    public override BoxQuality BoxQuality => BoxQuality.RateApp;
    public override bool IsCurrentlyDraggable => true;
    public override bool IsCurrentlyClickable => true;
    public override bool CanCurrentlyReceiveDragEvents => false;
    public override bool CanBeThrownAway => true;

    protected override void Initialize(bool isOnLoad)
    {
        base.Initialize(isOnLoad);
        _removal = StartRoutine(RemoveLater());
    }

    IEnumerator RemoveLater()
    {
        for (float age = 0; age < SecondsUntilRemoval; age += AgeDelta) yield return null;
        PostponeAndRemove();
    }

    public override bool ProcessClick()
    {
        CancelAutoRemove();
        if (UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.RateApp) is not { } window) return true;
        window.OnAnswer<bool?>(isRated =>
        {
            if (isRated == null) return; // no answer: the box that asks for a rating stays on the board
            if (isRated == false)
            {
                PostponeAndRemove();
                return;
            }
            GameMode.UnitBoxManager.RequestGoldenBoxDelivery(GoldenBoxes, announces: true);
            RequestRemove();
        });
        return true;
    }

    /// <summary>Stops the countdown after which the box that asks for a rating would disappear from the board.</summary>
    public void CancelAutoRemove() => _removal?.Stop();

    public void PostponeAndRemove()
    {
        OnThrownAway();
        RequestRemove();
    }

    public override void OnThrownAway() => GameMode.Economy.PostponeRateApp();
}
