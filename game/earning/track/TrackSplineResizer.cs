namespace Game;

/// <summary>
/// Fits the height of the path around the board to the free area of the screen. The vertical sides grow and shrink, the corners keep their
/// shape. The path begins and ends at the finish line.
/// </summary>
public sealed class TrackSplineResizer : Component
{
    float _height;

    public required Spline Spline { get; init; }
    public required SceneObject EarningAreaTransform { get; init; }

    /// <summary>
    /// If <see cref="EarningAreaTransform"/> has this height, the units' path around the board goes from <see cref="ReferenceBottom"/> to
    /// <see cref="ReferenceTop"/>. For other heights, the path is stretched or shortened.
    /// </summary>
    public float EarningAreaReferenceHeight { get; init; } = 658.59f;
    public float ReferenceBottom { get; init; } = -444;
    public float ReferenceTop { get; init; } = 540;

    /// <summary>
    /// Whether the units' path around the board has straight parts at its top and bottom. Otherwise the corners meet in the middle.
    /// </summary>
    public bool HasHorizontalStraightStretch { get; init; } = true;
    public float CornerRadiusHorizontal { get; init; } = 222;
    public float CornerRadiusVertical { get; init; } = 222;
    public float CornerTangentHorizontal { get; init; } = 222;
    public float CornerTangentVertical { get; init; } = 222;
    public float HalfWidth { get; init; } = 333;
    public float FinishLineHeight { get; init; } = 25.79805f;

    protected override void OnStarted() => ResizeIfChanged();

    protected override void OnLateFrame() => ResizeIfChanged();

    void ResizeIfChanged()
    {
        float height = EarningAreaTransform.Size.Y;
        if (height == _height) return;
        _height = height;
        Resize((height - EarningAreaReferenceHeight) / 2);
    }

    void Resize(float growth)
    {
        float bottom = ReferenceBottom - growth, top = ReferenceTop + growth;
        float right = HalfWidth, inner = HasHorizontalStraightStretch ? HalfWidth - CornerRadiusHorizontal : 0;
        float lower = bottom + CornerRadiusVertical, upper = top - CornerRadiusVertical;
        float across = CornerTangentHorizontal, along = CornerTangentVertical;

        int count = 0;
        Set(right, FinishLineHeight);
        Set(right, lower, handleY: -along);
        Set(inner, bottom, -across);
        if (HasHorizontalStraightStretch) Set(-inner, bottom, -across);
        Set(-right, lower, handleY: along);
        Set(-right, upper, handleY: along);
        Set(-inner, top, across);
        if (HasHorizontalStraightStretch) Set(inner, top, across);
        Set(right, upper, handleY: -along);
        Set(right, FinishLineHeight);
        while (Spline.Count > count) Spline.RemoveAt(count);

        void Set(float x, float y, float handleX = 0, float handleY = 0)
        {
            var node = new SplineNode(new(x, y, 0), new(x + handleX, y + handleY, 0));
            if (count < Spline.Count) Spline[count] = node;
            else Spline.Add(node);
            count++;
        }
    }
}
