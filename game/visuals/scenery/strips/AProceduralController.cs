namespace Game;

/// <summary>Fills a scrolling strip of the landscape with objects, called sections, that move to the right without end.</summary>
public abstract class AProceduralController : Component
{
    readonly Queue<ProceduralStripSection> _idle = [];

    /// <summary>The sections that are in use. The oldest one, which is farthest to the right, comes first.</summary>
    readonly List<ProceduralStripSection> _active = [];

    public required Template<ProceduralStripSection> SectionTemplate { get; init; }
    public required AReferencedFloat SpeedSource { get; init; }

    /// <summary>The object that the moving sections have to fill; null for the controller's own object.</summary>
    public SceneObject? VisibleRect { get; init; }

    /// <summary>
    /// The position of the left edge of the scrolling strip, where sections appear. Positions are measured from the right edge.
    /// </summary>
    public float LeftVisibleEdge => RightVisibleEdge - Band.Size.X;

    /// <summary>
    /// The position of the right edge of the scrolling strip, where sections disappear. It is 0, because positions are measured from there.
    /// </summary>
    public float RightVisibleEdge => 0;

    /// <summary>The section that is farthest to the right; null while there are no sections.</summary>
    public ProceduralStripSection? OldestActiveSection => _active.Count == 0 ? null : _active[0];

    /// <summary>The section that is farthest to the left; null while there are no sections.</summary>
    public ProceduralStripSection? LatestActiveSection => _active.Count == 0 ? null : _active[^1];

    protected SceneObject Band => VisibleRect.OrNull() ?? Object;

    protected override void OnFrame()
    {
        float distance = Run.Clock.Delta * SpeedSource.Value;
        foreach (var section in _active) section.MoveRightBy(distance);
        while (_active.Count > 0 && _active[0].LeftEdgePosition > RightVisibleEdge) DespawnSection(_active[0]);
        while ((_active.Count == 0 || _active[^1].RightEdgePosition > LeftVisibleEdge) && SpawnNextSection()) { }
    }

    /// <returns>Whether a section was added. False if the new section is not farther left than the previous one, because such sections
    /// never fill the strip.</returns>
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

    /// <summary>Stops a section and stores it for reuse. The section stays at its position until it is reused.</summary>
    public void DespawnSection(ProceduralStripSection section)
    {
        if (_active.Remove(section)) _idle.Enqueue(section);
    }

    /// <summary>Returns the section that has been unused for the longest time, or a new one if all are in use.</summary>
    public ProceduralStripSection GetSectionInstance() => _idle.TryDequeue(out var idle) ? idle : SectionTemplate.Copy(Object);

    /// <summary>
    /// Gives a section its sprite, and places it to the left of <see cref="LatestActiveSection"/>. The first section is placed at the right
    /// edge of the scrolling strip.
    /// </summary>
    protected abstract void Place(ProceduralStripSection section);
}
