using System.Numerics;

namespace Framework;

/// <summary>Keeps an object within the safe area of the screen, on the chosen sides.</summary>
public class SafeAreaController : Component
{
    (Area Safe, Vector2 Screen) _applied;

    /// <summary>The object to resize; null for the component's own object.</summary>
    public SceneObject? TargetRect { get; init; }
    public bool Left { get; init; }
    public bool Right { get; init; }
    public bool Top { get; init; } = true;
    public bool Bottom { get; init; } = true;

    protected virtual Area GetSafeArea() => Screen.SafeArea;

    protected override void OnCreated() => Refresh();

    protected override void OnLateFrame()
    {
        if (_applied != (GetSafeArea(), Screen.Size)) Refresh();
    }

    public void Refresh()
    {
        var (area, target) = (GetSafeArea(), TargetRect.OrNull() ?? Object);
        _applied = (area, Screen.Size);
        target.AnchorMin = new(Left ? area.Left / Screen.Width : 0, Bottom ? area.Bottom / Screen.Height : 0);
        target.AnchorMax = new(Right ? area.Right / Screen.Width : 1, Top ? area.Top / Screen.Height : 1);
    }
}
