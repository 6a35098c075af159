/*
 * Adds a neon light to the side and top views of a car. Each view first lets its base class apply
 * the ordinary parts, then both colour their light image through the same static method.
 */
using Game.Visuals.Skins;

namespace Game.Visuals.Units.Cars;

/// <summary>The light under a car.</summary>
public sealed class NeonCarViewInSlot : CarViewInSlot
{
    public required Image Neon { private get; init; }

    protected override void ApplySkin(CarSkinDefinition skin, Sprite? number)
    {
        base.ApplySkin(skin, number);
        Light(Neon, skin);
    }

    /// <summary>Other cars stand in the dark.</summary>
    internal static void Light(Image neon, CarSkinDefinition skin)
    {
        // A skin without neon resets the colour, because the image may still have the light of the
        // car shown before.
        if (skin is NeonCarSkinDefinition { NeonMaterial: var material }) material.ApplyTo(neon);
        else neon.Color = default;
    }
}

public sealed class NeonCarViewOnTrack : CarViewOnTrack
{
    public required Image Neon { private get; init; }

    protected override void ApplySkin(CarSkinDefinition skin, Sprite? number)
    {
        base.ApplySkin(skin, number);
        NeonCarViewInSlot.Light(Neon, skin);
    }
}
