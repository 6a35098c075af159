namespace Game;

/// <param name="LeftEdgeCompatibilityGroup">Fits to right edges of the same group.</param>
/// <param name="RightEdgeCompatibilityGroup">0 is a free end, with a gap before whatever lies there.</param>
public sealed record ProceduralSectionTexture(Sprite Texture, int LeftEdgeCompatibilityGroup, int RightEdgeCompatibilityGroup);

/// <summary>The pieces of a landscape.</summary>
public sealed class ProceduralTextureStripSkin : DataAsset
{
    Dictionary<int, ProceduralSectionTexture[]>? _byRightEdge;

    public required IReadOnlyList<ProceduralSectionTexture> Sections { get; init; }
    public MinMaxPair GapSize { get; init; } = new(100, 500);

    /// <summary>One that fits, or any if none does.</summary>
    public ProceduralSectionTexture GetRandomSection(int rightEdgeGroup)
    {
        _byRightEdge ??= Sections.GroupBy(section => section.RightEdgeCompatibilityGroup).ToDictionary(group => group.Key, group => group.ToArray());
        return (_byRightEdge.GetValueOrDefault(rightEdgeGroup) ?? Sections).SelectRandom()!;
    }
}

/// <summary>Lays pieces of a landscape edge to edge.</summary>
public sealed class ProceduralStripController : AProceduralController
{
    /// <summary>Else the ground would shine through the seam.</summary>
    const float Overlap = 1;

    int _nextCompatibilityGroup;

    public required ProceduralTextureStripSkin Skin { get; init; }

    protected override void Place(ProceduralStripSection section)
    {
        var (texture, left, right) = Skin.GetRandomSection(_nextCompatibilityGroup);
        _nextCompatibilityGroup = left;
        section.SetTexture(texture);
        float gap = right == 0 ? Skin.GapSize.RandomValue : -Overlap;
        section.SetRightEdgePosition(Latest == null ? 0 : Latest.LeftEdgePosition - gap);
        section.ResetState();
    }
}
