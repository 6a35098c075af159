using System.Numerics;

namespace Game;

/// <param name="Chance">How often the sprite is chosen, relative to the other sprites.</param>
/// <param name="UseSpritePivot">Whether the sprite is positioned vertically by its own pivot instead of its centre.</param>
public sealed record ProceduralSectionSpritePreset(Sprite Sprite, MinMaxPair RandomScaleRange, float Chance = 1, bool UseSpritePivot = false) : IWeightedItem
{
    float IWeightedItem.Weight => Chance;
}

/// <summary>The sprites that are scattered over a scrolling strip of the landscape, and the distances between them.</summary>
public sealed class ProceduralScatterSkin : DataAsset
{
    public required IReadOnlyList<ProceduralSectionSpritePreset> SpritesWithChances { get; init; }

    /// <summary>The probability, from 0 to 1, that the next sprite is placed close to the previous one.</summary>
    public float ClusterChance { get; init; } = 0.8f;
    public MinMaxPair GapSizeInsideCluster { get; init; } = new(10, 30);
    public MinMaxPair GapSizeBetweenClusters { get; init; } = new(20, 100);

    public ProceduralSectionSpritePreset GetRandomSprite(out float scale)
    {
        var preset = RandomHelper.RandomWeightedItem(SpritesWithChances)!;
        scale = preset.RandomScaleRange.RandomValue;
        return preset;
    }
}

/// <summary>Scatters sprites over a scrolling strip of the landscape, alone or in clusters. The sprites may overlap.</summary>
public sealed class ProceduralScatterController : AProceduralController
{
    /// <summary>The vertical position of the sprite that was placed last: 0 is the bottom of the landscape strip, 1 its top.</summary>
    float _lastNormalizedY;

    public required ProceduralScatterSkin Skin { get; init; }

    public float Height => Band.Size.Y;

    protected override void Place(ProceduralStripSection section)
    {
        var preset = Skin.GetRandomSprite(out float scale);
        section.SetTexture(preset.Sprite, preset.UseSpritePivot);
        section.Object.LocalScale = new Vector3(scale);
        section.Object.Index = Object.ChildCount - 1;
        section.ResetState();

        bool isInCluster = Chance.Range(0f, 1f) <= Skin.ClusterChance;
        float gap = (isInCluster ? Skin.GapSizeInsideCluster : Skin.GapSizeBetweenClusters).RandomValue;
        float step = Chance.Range(0f, 1f) > _lastNormalizedY ? gap / Height : -gap / Height;
        _lastNormalizedY = isInCluster ? Math.Clamp(_lastNormalizedY + step, 0, 1) : Chance.Range(0f, 1f);
        float right = LatestActiveSection == null ? RightVisibleEdge : LatestActiveSection.RightEdgePosition - gap;
        section.SetRightEdgePosition(right, (_lastNormalizedY - 0.5f) * Height);
    }
}
