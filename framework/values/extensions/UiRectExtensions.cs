using System.Numerics;

namespace Framework;

public enum AnchorPresets
{
    TopLeft, TopCenter, TopRight,
    MiddleLeft, MiddleCenter, MiddleRight,
    BottomLeft, BottonCenter, BottomRight,
    BottomStretch,
    VertStretchLeft, VertStretchRight, VertStretchCenter,
    HorStretchTop, HorStretchMiddle, HorStretchBottom,
    StretchAll,
}

/// <summary>The positions of a pivot. They have the same values as the first nine <see cref="AnchorPresets"/>.</summary>
public enum PivotPresets
{
    TopLeft, TopCenter, TopRight,
    MiddleLeft, MiddleCenter, MiddleRight,
    BottomLeft, BottomCenter, BottomRight,
}

/// <summary>Conversions between the rectangles of objects and the screen, and presets for anchors and pivots.</summary>
public static class UiRectExtensions
{
    /// <summary>Returns the position of the element on the screen, measured from the screen's lower left corner.</summary>
    public static Vector2 GetScreenPlace(this SceneObject element) => Camera.Of(element).WorldToScreen(element.Position).xy;

    /// <summary>
    /// Returns the rectangle between the element's lower left and upper right corners on the screen, measured from the screen's lower left
    /// corner.
    /// </summary>
    public static Area GetScreenRect(this SceneObject element)
    {
        var (area, camera) = (element.Area, Camera.Of(element));
        var one = camera.WorldToScreen(element.ToWorld(new(area.Left, area.Bottom, 0)));
        var other = camera.WorldToScreen(element.ToWorld(new(area.Right, area.Top, 0)));
        var (min, max) = (Vector3.Min(one, other), Vector3.Max(one, other)); // otherwise, a mirrored element would have a negative size
        return new(min.X, min.Y, max.X, max.Y);
    }

    /// <summary>
    /// Returns the element's rectangle on the screen, measured from the screen's upper left corner, y down. Only correct if the element is
    /// not rotated and its camera does not scale the world.
    /// </summary>
    public static Area ToScreenSpaceRect(this SceneObject element)
    {
        var (area, scale, position) = (element.Area, element.WorldScale, Camera.Of(element).WorldToScreen(element.Position));
        return Area.At(
            position.X + area.Left * scale.X, Screen.Height - position.Y - area.Top * scale.Y, area.Width * scale.X, area.Height * scale.Y);
    }

    /// <summary>
    /// Converts a point of the element into a position on the screen, measured from the screen's upper left corner, y down.
    /// </summary>
    /// <param name="point">The point, measured from the element's upper left corner, y down.</param>
    public static Vector2 PointLocalToScreenSpace(this SceneObject element, Vector2 point) =>
        element.ToScreenSpaceRect().BottomLeft + point * element.WorldScale.xy;

    /// <param name="point">The point, measured from the element's lower left corner.</param>
    public static Vector3 PointLocalToWorldSpace(this SceneObject element, Vector3 point) =>
        element.ToWorld(point + new Vector3(element.Area.BottomLeft, 0));

    /// <param name="point">The point, measured from the element's lower left corner, as fractions of the element's size.</param>
    public static Vector3 PointRelativeLocalToWorldSpace(this SceneObject element, Vector3 point) =>
        element.PointLocalToWorldSpace(point * new Vector3(element.Size, 1));

    /// <returns>The anchored position that moves the pivot of <paramref name="to"/> onto that of <paramref name="from"/>, if
    /// <paramref name="to"/> is neither scaled nor rotated.</returns>
    /// <param name="centerX">Whether <paramref name="to"/> should move to the horizontal centre of <paramref name="from"/> instead of to
    /// the pivot of <paramref name="from"/>. Only works if that pivot has the same x as the anchors of <paramref name="from"/>.</param>
    public static Vector2 SwitchToUiRect(this SceneObject from, SceneObject to, bool centerX = false)
    {
        var way = to.ToLocal(from.Position).xy;
        return to.AnchoredPosition.xy + (centerX ? way.WithAddX((0.5f - from.AnchorMin.X) * from.Size.X) : way);
    }

    /// <summary>Copies the anchors, the anchored position and the size delta of another element.</summary>
    public static void CopyFrom(this SceneObject element, SceneObject other)
    {
        (element.AnchorMin, element.AnchorMax) = (other.AnchorMin, other.AnchorMax);
        (element.SizeDelta, element.AnchoredPosition) = (other.SizeDelta, other.AnchoredPosition);
    }

    /// <summary>
    /// Copies the size, scale, pivot and anchored position of another element. If anchors stretch that element, its resulting size is
    /// copied.
    /// </summary>
    public static void CopySize(this SceneObject element, SceneObject other)
    {
        (element.LocalScale, element.SizeDelta) = (other.LocalScale, other.Size);
        (element.AnchoredPosition, element.Pivot) = (other.AnchoredPosition, other.Pivot);
    }

    /// <summary>Makes the element fill the area between its anchors.</summary>
    public static void ResetOffset(this SceneObject element) => element.OffsetMin = element.OffsetMax = Vector2.Zero;

    public static void SetAnchor(this SceneObject element, AnchorPresets preset, int offsetX = 0, int offsetY = 0)
    {
        var rect = element.Rect with { Position = new(offsetX, offsetY) };
        element.Rect = AnchorsOf(preset) is var (min, max) ? rect with { AnchorMin = min, AnchorMax = max } : rect;
    }

    /// <summary>Sets the pivot. The element moves, because its anchored position stays the same.</summary>
    public static void SetPivot(this SceneObject element, PivotPresets preset) => element.Pivot = PointOf(preset) ?? element.Pivot;

    /// <summary>Sets the pivot without moving the element. A rotated element moves nevertheless.</summary>
    public static void SetPivot(this SceneObject? element, Vector2 pivot)
    {
        if (element == null) return;
        var way = (pivot - element.Pivot) * element.Size * element.LocalScale.xy;
        var position = element.LocalPosition + new Vector3(way, 0);
        element.Pivot = pivot;
        element.LocalPosition = position;
    }

    static (Vector2 Min, Vector2 Max)? AnchorsOf(AnchorPresets preset) => preset switch
    {
        AnchorPresets.VertStretchLeft => (Anchor.BottomLeft, Anchor.TopLeft),
        AnchorPresets.VertStretchRight => (Anchor.BottomRight, Anchor.TopRight),
        AnchorPresets.VertStretchCenter => (Anchor.Bottom, Anchor.Top),
        AnchorPresets.HorStretchTop => (Anchor.TopLeft, Anchor.TopRight),
        AnchorPresets.HorStretchMiddle => (Anchor.Left, Anchor.Right),
        AnchorPresets.HorStretchBottom or AnchorPresets.BottomStretch => (Anchor.BottomLeft, Anchor.BottomRight),
        AnchorPresets.StretchAll => (Anchor.BottomLeft, Anchor.TopRight),
        _ => PointOf((PivotPresets)preset) is { } point ? (point, point) : null,
    };

    static Vector2? PointOf(PivotPresets preset) => preset switch
    {
        PivotPresets.TopLeft => Anchor.TopLeft,
        PivotPresets.TopCenter => Anchor.Top,
        PivotPresets.TopRight => Anchor.TopRight,
        PivotPresets.MiddleLeft => Anchor.Left,
        PivotPresets.MiddleCenter => Anchor.Centre,
        PivotPresets.MiddleRight => Anchor.Right,
        PivotPresets.BottomLeft => Anchor.BottomLeft,
        PivotPresets.BottomCenter => Anchor.Bottom,
        PivotPresets.BottomRight => Anchor.BottomRight,
        _ => null,
    };
}

public static class RectExtensions
{
    /// <summary>Returns the point within the area that is nearest to a position.</summary>
    public static Vector2 Clamp(this Area area, Vector2 position) =>
        new(MathHelper.Limit(position.X, area.Left, area.Right), MathHelper.Limit(position.Y, area.Bottom, area.Top));
}
