using System.Numerics;
using Engine;

namespace Framework.Ui.Progress;

/// <summary>Fills one bar up to the place on the screen that another one has reached, whatever their sizes.</summary>
public sealed class LinkedFill : Component
{
    public required Image Fill { private get; init; }
    public required Image Source { private get; init; }

    protected override void OnStarted()
    {
        if (Source.Kind != ImageKind.Filled) throw new NotSupportedException("fill method not supported");
        (Fill.Kind, Fill.From) = (Source.Kind, Source.From);
    }

    protected override void OnLateFrame()
    {
        var (start, end) = Ends(Source);
        var reached = Fill.Object.ToLocal(Source.Object.ToWorld(Vector3.Lerp(start, end, Source.Fill)));
        (start, end) = Ends(Fill);
        var way = end - start;
        float share = Vector3.Dot(reached - start, way) / way.LengthSquared();
        Fill.Fill = Source.Fill <= 0 ? 0 : Source.Fill >= 1 ? 1 : Math.Clamp(share, 0, 1);
    }

    /// <summary>From where to where a bar fills.</summary>
    static (Vector3 Start, Vector3 End) Ends(Image bar)
    {
        var area = bar.Object.Area;
        Vector3 left = new(area.Left, 0, 0), right = new(area.Right, 0, 0), bottom = new(0, area.Bottom, 0), top = new(0, area.Top, 0);
        return bar.From switch
        {
            Side.Left => (left, right),
            Side.Right => (right, left),
            Side.Bottom => (bottom, top),
            Side.Top => (top, bottom),
        };
    }
}
