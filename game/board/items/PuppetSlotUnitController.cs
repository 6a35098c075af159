namespace Game;

/// <summary>A unit that is displayed in its slot by an animated puppet instead of a sprite, such as a football player.</summary>
public sealed class PuppetSlotUnitController : SlotUnitController
{
    public required PuppetView PuppetView { get; init; }
    public required Animator PuppetAnimator { get; init; }

    protected override void ApplySkin(AUnitSkinDefinition skin)
    {
        base.ApplySkin(skin);
        PuppetView.ApplySkin(skin, null);
    }

    public override void OnSpawned()
    {
        base.OnSpawned();
        PuppetAnimator.Play(PuppetAnimator.StateName!, at: Chance.Range(0f, 1f)); // a random start, so that neighbouring units do not move in sync
    }
}
