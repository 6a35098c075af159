using System.Collections;

namespace Game;

/// <summary>Asks for a rating of the game. Nobody is asked for long, nor again before he has come further.</summary>
public sealed class RateBoxController : ABaseBoxController<RateBoxSO>
{
    const float SecondsUntilRemoval = 30;

    /// <summary>How many golden boxes the best rating brings.</summary>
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
        for (float age = 0; age < SecondsUntilRemoval; age += SecondsAtHand) yield return null;
        PostponeAndRemove();
    }

    public override bool ProcessClick()
    {
        CancelAutoRemove();
        if (UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.RateApp) is not { } window) return true;
        window.OnAnswer<bool?>(isRated =>
        {
            if (isRated == null) return; // it stays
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

    /// <summary>It stays until the player has answered.</summary>
    public void CancelAutoRemove() => _removal?.Stop();

    public void PostponeAndRemove()
    {
        OnThrownAway();
        RequestRemove();
    }

    public override void OnThrownAway() => GameMode.Economy.PostponeRateApp();
}
