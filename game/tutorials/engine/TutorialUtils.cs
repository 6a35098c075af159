namespace Game;

public static class TutorialUtils
{
    /// <summary>
    /// Moves and resizes an object so that it exactly covers another one on the screen. Anchors must not stretch the resized object.
    /// </summary>
    public static void MatchPosition(this SceneObject element, SceneObject template) => element.MatchPosition(template.GetScreenRect());

    /// <inheritdoc cref="MatchPosition(SceneObject, SceneObject)"/>
    public static void MatchPosition(this SceneObject element, Component template) => element.MatchPosition(template.Object);

    /// <inheritdoc cref="MatchPosition(SceneObject, SceneObject)"/>
    public static void MatchPosition(this Component element, SceneObject template) => element.Object.MatchPosition(template);

    /// <inheritdoc cref="MatchPosition(SceneObject, SceneObject)"/>
    public static void MatchPosition(this Component element, Component template) => element.Object.MatchPosition(template.Object);

    /// <param name="area">The area to cover, as returned by <see cref="UiRectExtensions.GetScreenRect"/>.</param>
    public static void MatchPosition(this SceneObject element, Area area)
    {
        var scale = element.WorldScale.xy;
        element.SizeDelta = area.Size / scale;
        element.Position = Camera.Of(element).ScreenToWorld(new(area.BottomLeft + area.Size * element.Pivot, element.Position.Z));
    }
}
