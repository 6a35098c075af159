namespace Game;

/// <summary>A press becomes a drag after the same way on every screen.</summary>
public sealed class DragThresholdUtil : Component
{
    const float UsualDotsPerInch = 160;

    protected override void OnStarted() =>
        Pointer.DragThreshold = Math.Max(Pointer.DragThreshold, (int)(Pointer.DragThreshold * Screen.DotsPerInch / UsualDotsPerInch));
}
