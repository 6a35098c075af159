namespace Game;

/// <summary>Shows a swimming shark. Its animation speed follows <see cref="SpeedSource"/>.</summary>
public sealed class SharkView : AUnitView
{
    public const string Speed = "Speed";

    public required Image Body { get; init; }
    public required Image BodyLayerUp { get; init; }
    public required Image Tail { get; init; }
    public required Image Eyelids { get; init; }
    public required Image Fin { get; init; }
    public required Image HeadAccessory { get; init; }
    public required Animator Animator { get; init; }
    public required AReferencedFloat SpeedSource { get; init; }

    /// <summary>The upper limit for the speed of the swimming animation, however fast <see cref="SpeedSource"/> is.</summary>
    public required float FastestSpeed { get; init; }
    public required IReadOnlyList<Particles> TurboTrails { get; init; }

    public override void ApplySkin(AUnitSkinDefinition? skin, Sprite? number)
    {
        if (skin is not SharkSkinDefinition shark) return;
        Apply(Body, shark.BodySprite);
        Apply(Tail, shark.TailSprite);
        Apply(Eyelids, shark.EyelidsSprite);
        Apply(Fin, shark.FinSprite);
        Apply(HeadAccessory, shark.HeadAccessorySprite);
        Apply(BodyLayerUp, shark.BodySpriteLayerUp);
        foreach (var trail in TurboTrails) trail.StartColors = shark.TrailGradient;
    }

    protected override void OnFrame() => UpdateRunSpeed();

    public void UpdateRunSpeed() => Animator.Set(Speed, MathF.Min(SpeedSource.Value, FastestSpeed));

    /// <summary>Stops all animations of the shark and opens its eyes.</summary>
    public override void SkipAllAnimations()
    {
        base.SkipAllAnimations();
        Eyelids.Object.Active = false;
    }
}
