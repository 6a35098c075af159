namespace Game;

/// <summary>Keeps the band of its object full of things that drift to the right without end.</summary>
public abstract class AProceduralController : Component
{
    readonly Queue<ProceduralStripSection> _idle = [];

    /// <summary>The oldest first: it is the farthest to the right.</summary>
    readonly List<ProceduralStripSection> _active = [];

    public required Template<ProceduralStripSection> SectionTemplate { get; init; }
    public required AReferencedFloat SpeedSource { get; init; }

    /// <summary>The first one has none before it, and stands at the right end.</summary>
    protected ProceduralStripSection? Latest => _active.Count == 0 ? null : _active[^1];

    protected override void OnFrame()
    {
        float way = Run.Clock.Delta * SpeedSource.Value;
        foreach (var section in _active) section.MoveRightBy(way);
        while (_active.Count > 0 && _active[0].LeftEdgePosition > 0) Rest(0);
        while (_active.Count == 0 || _active[^1].RightEdgePosition > -Object.Size.X)
        {
            float edge = _active.Count == 0 ? float.PositiveInfinity : _active[^1].RightEdgePosition;
            var next = _idle.TryDequeue(out var idle) ? idle : SectionTemplate.Copy(Object);
            Place(next);
            _active.Add(next);
            if (next.RightEdgePosition < edge) continue;
            Rest(_active.Count - 1); // without width and gap it would never fill the band
            break;
        }
    }

    void Rest(int index)
    {
        _idle.Enqueue(_active[index]);
        _active.RemoveAt(index);
    }

    /// <summary>Gives it a picture, and a place to the left of the latest one.</summary>
    protected abstract void Place(ProceduralStripSection section);
}
