using System.Numerics;

namespace Game;

/// <summary>
/// A locked box with a reward. A tap opens a window in which the player can unlock it. Unlike other boxes, it neither opens nor disappears
/// by itself.
/// </summary>
public sealed class PromoCodeBoxController : ABaseBoxController<PromoCodeBoxSO>
{
    const float AlertSeconds = 0.5f;

    /// <summary>The alert sign on this locked box. It grows to its full size when the box appears on the board.</summary>
    public required SceneObject AlertIcon { get; init; }

    public override BoxQuality BoxQuality => BoxQuality.PromoCode;
    public override bool IsCurrentlyDraggable => true;
    public override bool IsCurrentlyClickable => true;
    public override bool CanCurrentlyReceiveDragEvents => false;
    public override bool CanBeThrownAway => true;

    public override void OnSpawned()
    {
        base.OnSpawned();
        AlertIcon.LocalScale = Vector3.Zero;
        AlertIcon.TweenScale(1, AlertSeconds).WithEase(Eases.OutBack);
    }

    public override bool ProcessClick()
    {
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.PromoCode);
        return true;
    }

    public override void OnThrownAway() => CodeChestManager.LogResult(adWatched: false, isCancel: null);
}
