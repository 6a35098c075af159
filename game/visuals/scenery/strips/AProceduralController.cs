namespace Game;

/// <summary>Keeps a band full of things that drift to the right without end.</summary>
public abstract class AProceduralController : Component
{
    readonly Queue<ProceduralStripSection> _idle = [];

    /// <summary>The oldest first: it is the farthest to the right.</summary>
    readonly List<ProceduralStripSection> _active = [];

    public required Template<ProceduralStripSection> SectionTemplate { get; init; }
    public required AReferencedFloat SpeedSource { get; init; }

    /// <summary>Is as large as the band. None for its own object.</summary>
    public SceneObject? VisibleRect { get; init; }

    /// <summary>Things enter the band at the left edge, and leave it at the right one.</summary>
    public float LeftVisibleEdge => RightVisibleEdge - Band.Size.X;

    /// <inheritdoc cref="LeftVisibleEdge"/>
    public float RightVisibleEdge => 0;

    /// <summary>The farthest to the right.</summary>
    public ProceduralStripSection? OldestActiveSection => _active.Count == 0 ? null : _active[0];

    /// <summary>The farthest to the left.</summary>
    public ProceduralStripSection? LatestActiveSection => _active.Count == 0 ? null : _active[^1];

    protected SceneObject Band => VisibleRect.OrNull() ?? Object;

    protected override void OnFrame()
    {
        float way = Run.Clock.Delta * SpeedSource.Value;
        foreach (var section in _active) section.MoveRightBy(way);
        while (_active.Count > 0 && _active[0].LeftEdgePosition > RightVisibleEdge) DespawnSection(_active[0]);
        while ((_active.Count == 0 || _active[^1].RightEdgePosition > LeftVisibleEdge) && SpawnNextSection()) { }
    }

    /// <returns>Whether it takes any room: without width and gap things would never fill the band, so that one goes at once.</returns>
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

    /// <summary>It waits where it is until it comes again.</summary>
    public void DespawnSection(ProceduralStripSection section)
    {
        if (_active.Remove(section)) _idle.Enqueue(section);
    }

    /// <summary>The one that has waited longest, or a new one.</summary>
    public ProceduralStripSection GetSectionInstance() => _idle.TryDequeue(out var idle) ? idle : SectionTemplate.Copy(Object);

    /// <summary>Gives it a picture, and a place to the left of the latest one. The first one stands at the right edge.</summary>
    protected abstract void Place(ProceduralStripSection section);
}
