namespace Game;

/// <summary>A player who is alive on his place. His flat picture is switched off and serves as a measure: he hides and flies with it.</summary>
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
        PuppetAnimator.Play(PuppetAnimator.StateName!, at: Chance.Range(0f, 1f)); // neighbours must not move in step
    }
}
