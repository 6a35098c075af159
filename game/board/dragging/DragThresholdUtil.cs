namespace Game;

/// <summary>
/// Raises the drag threshold on screens with small pixels, so that it is about the same distance in millimetres as on other screens.
/// </summary>
public sealed class DragThresholdUtil : Component
{
    const float UsualDotsPerInch = 160;

    protected override void OnStarted() =>
        Pointer.DragThreshold = Math.Max(Pointer.DragThreshold, (int)(Pointer.DragThreshold * Screen.DotsPerInch / UsualDotsPerInch));
}
