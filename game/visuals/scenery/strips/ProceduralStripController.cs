using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Game;

/// <param name="LeftEdgeCompatibilityGroup">Fits to right edges of the same group.</param>
/// <param name="RightEdgeCompatibilityGroup">0 is a free end, with a gap before whatever lies there.</param>
public sealed record ProceduralSectionTexture(Sprite Texture, int LeftEdgeCompatibilityGroup, int RightEdgeCompatibilityGroup);

/// <summary>The pieces of a landscape.</summary>
public sealed class ProceduralTextureStripSkin : DataAsset
{
    Dictionary<int, ProceduralSectionTexture[]>? _byLeftEdge, _byRightEdge;

    public required IReadOnlyList<ProceduralSectionTexture> Sections { get; set; }
    public MinMaxPair GapSize { get; init; } = new(100, 500);

    /// <summary>All sections have the same size, else that of their pictures.</summary>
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

    /// <summary>Sorts the sections by their edges, which else the first question does.</summary>
    [MemberNotNull(nameof(_byLeftEdge), nameof(_byRightEdge))]
    public void InitializeDictionaries()
    {
        _byLeftEdge = SortBy(static section => section.LeftEdgeCompatibilityGroup);
        _byRightEdge = SortBy(static section => section.RightEdgeCompatibilityGroup);

        Dictionary<int, ProceduralSectionTexture[]> SortBy(Func<ProceduralSectionTexture, int> edge) =>
            Sections.GroupBy(edge).ToDictionary(static group => group.Key, static group => group.ToArray());
    }

    /// <summary>After a change of the sections.</summary>
    public void Invalidate() => _byLeftEdge = _byRightEdge = null;
}

/// <summary>Lays pieces of a landscape edge to edge.</summary>
public sealed class ProceduralStripController : AProceduralController
{
    /// <summary>Else the ground would shine through the seam.</summary>
    const float Overlap = 1;

    int _nextCompatibilityGroup;

    public required ProceduralTextureStripSkin Skin { get; init; }

    /// <summary>One that fits to the latest, or any if none does. The one after it will have to fit to this one.</summary>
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
