using Engine;
using Framework.Ui.Lists;

namespace Framework.Ui.Progress;

/// <summary>Shows as many marks as the bar has segments.</summary>
public sealed class ProgressBarSegmentsController : Component
{
    DynamicSceneObjectList<Image>? _segments;

    public required Template<Image> SegmentTemplate { private get; init; }

    public void SetSegmentCount(int numSegments)
    {
        _segments ??= new(SegmentTemplate, Object);
        _segments.ActivateFirst(numSegments);
    }
}
