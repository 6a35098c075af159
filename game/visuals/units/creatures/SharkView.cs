using Game.Earning.Road;
using Game.Visuals.Skins;

namespace Game.Visuals.Units.Creatures;

/// <summary>A swimming shark. The faster the mode is, the faster it swims.</summary>
public sealed class SharkView : AUnitView
{
    public const string Speed = "Speed";

    public required Image Body { private get; init; }
    public required Image BodyLayerUp { private get; init; }
    public required Image Tail { private get; init; }
    public required Image Eyelids { private get; init; }
    public required Image Fin { private get; init; }
    public required Image HeadAccessory { private get; init; }
    public required Animator Animator { private get; init; }
    public required AReferencedFloat SpeedSource { private get; init; }

    /// <summary>No shark swims faster, whatever the mode does.</summary>
    public required float FastestSpeed { private get; init; }
    public required IReadOnlyList<Particles> TurboTrails { private get; init; }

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

    protected override void OnFrame() => Animator.Set(Speed, MathF.Min(SpeedSource.Value, FastestSpeed));

    /// <summary>Its eyes stay open.</summary>
    public override void SkipAllAnimations()
    {
        base.SkipAllAnimations();
        Eyelids.Object.Active = false;
    }
}
