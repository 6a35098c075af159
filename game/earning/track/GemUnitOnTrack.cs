namespace Game;

/// <summary>A cart that carries a gem and shines in its colour.</summary>
public sealed class GemUnitOnTrack : CarUnitOnTrack
{
    public required Image Light { get; init; }

    protected override void ApplySkin(AUnitSkinDefinition skin)
    {
        base.ApplySkin(skin);
        if (skin is GemSkinDefinition gem) Light.Color = gem.PrimaryColor with { A = Light.Color.A };
    }
}
