namespace Game;

/// <summary>A gem that illuminates the background of its slot, except while it is dragged or on the road.</summary>
public sealed class GemSlotUnitController : SlotUnitController
{
    public required Image ColoredBackground { get; init; }

    protected override void ApplySkin(AUnitSkinDefinition skin)
    {
        base.ApplySkin(skin);
        if (skin is GemSkinDefinition gem) ColoredBackground.Color = gem.PrimaryColor with { A = ColoredBackground.Color.A };
    }

    public override void SetOpacity(float alpha)
    {
        base.SetOpacity(alpha);
        ColoredBackground.Object.Active = alpha >= 1;
    }
}
