using Engine;

namespace Framework.Ui.Progress;

/// <summary>Shows as many marks as the bar has segments.</summary>
public sealed class ProgressBarSegmentsController : Component
{
    readonly List<SceneObject> _segments = [];

    public required Template SegmentTemplate { private get; init; }

    public void SetSegmentCount(int numSegments)
    {
        while (_segments.Count < numSegments) _segments.Add(SegmentTemplate.CopyObject(Object));
        for (int i = 0; i < _segments.Count; i++) _segments[i].Active = i < numSegments;
    }
}
