namespace Game;

/// <summary>Fills a strip of a scrolling landscape with objects, called sections, that move to the right without end.</summary>
public abstract class AProceduralController : Component
{
    readonly Queue<ProceduralStripSection> _idle = [];

    /// <summary>
    /// The sections of the scrolling landscape that are in use. The oldest one, which is farthest to the right, comes first.
    /// </summary>
    readonly List<ProceduralStripSection> _active = [];

    public required Template<ProceduralStripSection> SectionTemplate { get; init; }
    public required AReferencedFloat SpeedSource { get; init; }

    /// <summary>The object whose area the scrolling landscape has to fill; null for the object of this component.</summary>
    public SceneObject? VisibleRect { get; init; }

    /// <summary>
    /// The X coordinate of the left edge of the scrolling landscape, where new sections appear. It is negative, because X is 0 at the right
    /// edge.
    /// </summary>
    public float LeftVisibleEdge => RightVisibleEdge - Band.Size.X;

    /// <summary>
    /// The X coordinate of the right edge of the scrolling landscape, where sections disappear. It is 0, because X is measured from this
    /// edge.
    /// </summary>
    public float RightVisibleEdge => 0;

    /// <summary>The section of the scrolling landscape that is farthest to the right; null while there are no sections.</summary>
    public ProceduralStripSection? OldestActiveSection => _active.Count == 0 ? null : _active[0];

    /// <summary>The section of the scrolling landscape that is farthest to the left; null while there are no sections.</summary>
    public ProceduralStripSection? LatestActiveSection => _active.Count == 0 ? null : _active[^1];

    protected SceneObject Band => VisibleRect.OrNull() ?? Object;

    protected override void OnFrame()
    {
        float distance = Run.Clock.Delta * SpeedSource.Value;
        foreach (var section in _active) section.MoveRightBy(distance);
        while (_active.Count > 0 && _active[0].LeftEdgePosition > RightVisibleEdge) DespawnSection(_active[0]);
        while ((_active.Count == 0 || _active[^1].RightEdgePosition > LeftVisibleEdge) && SpawnNextSection()) { }
    }

    /// <returns>Whether a section was added to the scrolling landscape. A section is added only if it is farther left than the previous
    /// one.</returns>
    public bool SpawnNextSection()
    {
        float edge = _active.Count == 0 ? float.PositiveInfinity : _active[^1].RightEdgePosition;
        var next = GetSectionInstance();
        Place(next);
        _active.Add(next);
        if (next.RightEdgePosition < edge) return true;
        DespawnSection(next);
        return false;
    }

    /// <summary>
    /// Stops a section of the scrolling landscape and stores it for reuse. The section stays at its position until it is reused.
    /// </summary>
    public void DespawnSection(ProceduralStripSection section)
    {
        if (_active.Remove(section)) _idle.Enqueue(section);
    }

    /// <summary>Returns the section that has been unused for the longest time, or a new one if all are in use.</summary>
    public ProceduralStripSection GetSectionInstance() => _idle.TryDequeue(out var idle) ? idle : SectionTemplate.Copy(Object);

    /// <summary>
    /// Gives a section its sprite, and places it to the left of <see cref="LatestActiveSection"/>. The first section is placed at the right
    /// edge of the scrolling landscape.
    /// </summary>
    protected abstract void Place(ProceduralStripSection section);
}
