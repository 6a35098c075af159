using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Game;

/// <param name="LeftEdgeCompatibilityGroup">A number for the shape of the sprite's left edge, which fits right edges with the same
/// number.</param>
/// <param name="RightEdgeCompatibilityGroup">A number for the shape of the sprite's right edge, which fits left edges with the same number.
/// If it is 0, there is a gap between this sprite and the one to its right.</param>
public sealed record ProceduralSectionTexture(Sprite Texture, int LeftEdgeCompatibilityGroup, int RightEdgeCompatibilityGroup);

/// <summary>The sections from which a moving landscape is composed.</summary>
public sealed class ProceduralTextureStripSkin : DataAsset
{
    Dictionary<int, ProceduralSectionTexture[]>? _byLeftEdge, _byRightEdge;

    public required IReadOnlyList<ProceduralSectionTexture> Sections { get; set; }
    public MinMaxPair GapSize { get; init; } = new(100, 500);

    /// <summary>Whether all sections have the size <see cref="SectionSize"/>. Otherwise each is as large as its sprite.</summary>
    public bool OverrideSectionSize { get; init; }
    public Vector2 SectionSize { get; init; }

    public ProceduralSectionTexture GetRandomSection() => Sections.SelectRandom()!;

    public IReadOnlyList<ProceduralSectionTexture> GetSectionsByLeftCompatibilityGroup(int group)
    {
        if (_byLeftEdge == null) InitializeDictionaries();
        return _byLeftEdge.GetValueOrDefault(group) ?? [];
    }

    public IReadOnlyList<ProceduralSectionTexture> GetSectionsByRightCompatibilityGroup(int group)
    {
        if (_byRightEdge == null) InitializeDictionaries();
        return _byRightEdge.GetValueOrDefault(group) ?? [];
    }

    /// <summary>
    /// Groups the <see cref="Sections"/> by the shapes of their left and right edges. Called automatically when a group is first needed.
    /// </summary>
    [MemberNotNull(nameof(_byLeftEdge), nameof(_byRightEdge))]
    public void InitializeDictionaries()
    {
        _byLeftEdge = GroupByEdge(static section => section.LeftEdgeCompatibilityGroup);
        _byRightEdge = GroupByEdge(static section => section.RightEdgeCompatibilityGroup);

        Dictionary<int, ProceduralSectionTexture[]> GroupByEdge(Func<ProceduralSectionTexture, int> edge) =>
            Sections.GroupBy(edge).ToDictionary(static group => group.Key, static group => group.ToArray());
    }

    /// <summary>To be called after <see cref="Sections"/> was changed.</summary>
    public void Invalidate() => _byLeftEdge = _byRightEdge = null;
}

/// <summary>Fills a scrolling strip with pieces of a landscape. If possible, the edges of neighbouring pieces fit together.</summary>
public sealed class ProceduralStripController : AProceduralController
{
    /// <summary>How far neighbouring pieces of the scrolling landscape overlap, so that there are no visible gaps between them.</summary>
    const float Overlap = 1;

    int _nextCompatibilityGroup;

    public required ProceduralTextureStripSkin Skin { get; init; }

    /// <summary>Returns a random section that fits to the left of the previously returned section, or any section if none fits.</summary>
    public ProceduralSectionTexture GetRandomNextSectionTexture()
    {
        var next = Skin.GetSectionsByRightCompatibilityGroup(_nextCompatibilityGroup).SelectRandom() ?? Skin.GetRandomSection();
        _nextCompatibilityGroup = next.LeftEdgeCompatibilityGroup;
        return next;
    }

    protected override void Place(ProceduralStripSection section)
    {
        var next = GetRandomNextSectionTexture();
        section.SetTexture(next.Texture, size: Skin.OverrideSectionSize ? Skin.SectionSize : null);
        float gap = next.RightEdgeCompatibilityGroup == 0 ? Skin.GapSize.RandomValue : -Overlap;
        section.SetRightEdgePosition(LatestActiveSection == null ? RightVisibleEdge : LatestActiveSection.LeftEdgePosition - gap);
        section.ResetState();
    }
}
