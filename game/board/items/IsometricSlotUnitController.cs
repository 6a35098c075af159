namespace Game;

/// <summary>A unit with a shadow of its own. While it is out its picture alone stays behind, without the layers.</summary>
public sealed class IsometricSlotUnitController : SlotUnitController
{
    protected override void ApplySkin(AUnitSkinDefinition skin)
    {
        base.ApplySkin(skin);
        if (skin is not PreRenderedIsometricUnitSkinDefinition unit) return;
        (Parts.Ghost.Sprite, Parts.Shadow.Sprite) = (unit.Picture, unit.CustomShadow);
        Parts.Ghost.Object.SizeDelta = Parts.Shadow.Object.SizeDelta = unit.ScaleWeight * Parts.Image.Object.SizeDelta;
    }
}
