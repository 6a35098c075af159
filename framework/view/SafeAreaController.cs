using System.Numerics;
using Engine;

namespace Framework.View;

/// <summary>Keeps an object clear of what the screen's edges may hide. The chosen sides follow the safe area.</summary>
public class SafeAreaController : Component
{
    Vector2 _screen;

    /// <summary>None is the own object.</summary>
    public SceneObject? TargetRect { private get; init; }
    public bool Left { private get; init; }
    public bool Right { private get; init; }
    public bool Top { private get; init; } = true;
    public bool Bottom { private get; init; } = true;

    protected virtual Area GetSafeArea() => Screen.SafeArea;

    protected override void OnCreated() => Refresh();

    protected override void OnLateFrame()
    {
        if (_screen != Screen.Size) Refresh();
    }

    public void Refresh()
    {
        _screen = Screen.Size;
        var (area, target) = (GetSafeArea(), TargetRect.OrNone() ?? Object);
        target.AnchorMin = new(Left ? area.Left / Screen.Width : 0, Bottom ? area.Bottom / Screen.Height : 0);
        target.AnchorMax = new(Right ? area.Right / Screen.Width : 1, Top ? area.Top / Screen.Height : 1);
    }
}
