namespace Game;

/// <summary>
/// Raises the drag threshold if <see cref="Screen.DotsPerInch"/> is above the usual value, so that the threshold stays the same distance in
/// inches.
/// </summary>
public sealed class DragThresholdUtil : Component
{
    const float UsualDotsPerInch = 160;

    protected override void OnStarted() =>
        Pointer.DragThreshold = Math.Max(Pointer.DragThreshold, (int)(Pointer.DragThreshold * Screen.DotsPerInch / UsualDotsPerInch));
}
