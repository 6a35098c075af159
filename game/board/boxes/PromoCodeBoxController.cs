using System.Numerics;

namespace Game;

/// <summary>Locked, with a present inside. It stays until somebody opens it.</summary>
public sealed class PromoCodeBoxController : ABaseBoxController<PromoCodeBoxSO>
{
    const float AlertSeconds = 0.5f;

    /// <summary>Grows when the box comes.</summary>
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
