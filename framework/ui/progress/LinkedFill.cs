namespace Framework;

/// <summary>Fills a bar up to the same screen position as another bar, even if their sizes differ.</summary>
public sealed class LinkedFill : Component
{
    public required Image Fill { get; init; }
    public required Image Source { get; init; }

    protected override void OnStarted()
    {
        if (Source.Kind != ImageKind.Filled) throw new NotSupportedException("fill method not supported");
        (Fill.Kind, Fill.From) = (Source.Kind, Source.From);
    }

    protected override void OnLateFrame()
    {
        var (start, end) = Ends(Source);
        float reached = float.Lerp(start, end, Source.Fill);
        (start, end) = Ends(Fill);
        Fill.Fill = Source.Fill <= 0 ? 0 : Source.Fill >= 1 ? 1 : MathHelper.Saturate((reached - start) / (end - start));
    }

    /// <summary>Returns the screen coordinates of the edge where a bar starts to fill, and of the opposite edge.</summary>
    static (float Start, float End) Ends(Image bar)
    {
        var area = bar.Object.GetScreenRect();
        return bar.From switch
        {
            Side.Left => (area.Left, area.Right),
            Side.Right => (area.Right, area.Left),
            Side.Bottom => (area.Bottom, area.Top),
            Side.Top => (area.Top, area.Bottom),
        };
    }
}
