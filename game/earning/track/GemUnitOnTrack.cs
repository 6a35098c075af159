namespace Game;

/// <summary>A gem in its cart, which shines in the colour of its load.</summary>
public sealed class GemUnitOnTrack : CarUnitOnTrack
{
    public required Image Light { get; init; }

    protected override void ApplySkin(AUnitSkinDefinition skin)
    {
        base.ApplySkin(skin);
        if (skin is GemSkinDefinition gem) Light.Color = gem.PrimaryColor with { A = Light.Color.A };
    }
}
