namespace Game;

/// <summary>Locked, with a present inside. It stays until somebody opens it.</summary>
public sealed class PromoCodeBoxController : ABoxController<PromoCodeBoxSO>
{
    public override int Quality => 4;
    public override bool IsCurrentlyDraggable => true;
    public override bool IsCurrentlyClickable => true;
    public override bool CanCurrentlyReceiveDragEvents => false;
    public override bool CanBeThrownAway => true;

    public override bool ProcessClick()
    {
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.PromoCode);
        return true;
    }

    public override void OnThrownAway() => CodeChestManager.LogResult(adWatched: false, isCancel: null);
}
