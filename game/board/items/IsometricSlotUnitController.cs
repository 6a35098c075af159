namespace Game;

/// <summary>A unit with a shadow of its own. While it is out its picture alone stays behind, without the layers.</summary>
public sealed class IsometricSlotUnitController : SlotUnitController
{
    /// <summary>Pictures are drawn as large as the units are.</summary>
    public override float GetScaleOf(AUnitSkinDefinition skin) => 1;

    protected override void ApplySkin(AUnitSkinDefinition skin)
    {
        base.ApplySkin(skin);
        if (skin is not PreRenderedIsometricUnitSkinDefinition unit) return;
        (Parts.GhostImage.Sprite, Parts.Shadow.Sprite) = (unit.Picture, unit.CustomShadow);
        Parts.GhostImage.Object.SizeDelta = Parts.Shadow.Object.SizeDelta = unit.ScaleOnCanvas * Parts.Image.Object.SizeDelta;
    }
}
