namespace Game;

/// <summary>
/// A unit that consists of several layers and has its own shadow sprite. While the unit is dragged or on the road, its slot only shows the
/// main layer.
/// </summary>
public sealed class IsometricSlotUnitController : SlotUnitController
{
    /// <summary>Returns 1, because the sprites already contain the different sizes of the units.</summary>
    public override float GetScaleOf(AUnitSkinDefinition skin) => 1;

    protected override void ApplySkin(AUnitSkinDefinition skin)
    {
        base.ApplySkin(skin);
        if (skin is not PreRenderedIsometricUnitSkinDefinition unit) return;
        Parts.GhostImage.Sprite = unit.Picture;
        Parts.Shadow.Sprite = unit.CustomShadow;
        Parts.GhostImage.Object.SizeDelta = Parts.Shadow.Object.SizeDelta = unit.ScaleOnCanvas * Parts.Image.Object.SizeDelta;
    }
}
