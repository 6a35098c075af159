namespace Framework;

/// <summary>Shows one object for each segment of a bar.</summary>
public sealed class ProgressBarSegmentsController : Component
{
    DynamicSceneObjectList<Image>? _segments;

    public required Template<Image> SegmentTemplate { get; init; }

    public void SetSegmentCount(int numSegments)
    {
        _segments ??= new(SegmentTemplate, Object);
        _segments.ActivateFirstXItems(numSegments, createMissingItems: true);
        _segments.DeactivateRest(numSegments);
    }
}
