namespace Game;

public static class TutorialUtils
{
    /// <summary>Lays a thing that hangs on one point exactly over another one, wherever that stands.</summary>
    public static void MatchPosition(this SceneObject thing, SceneObject template) => thing.MatchPosition(template.GetScreenRect());

    /// <inheritdoc cref="MatchPosition(SceneObject, SceneObject)"/>
    public static void MatchPosition(this SceneObject thing, Component template) => thing.MatchPosition(template.Object);

    /// <inheritdoc cref="MatchPosition(SceneObject, SceneObject)"/>
    public static void MatchPosition(this Component thing, SceneObject template) => thing.Object.MatchPosition(template);

    /// <inheritdoc cref="MatchPosition(SceneObject, SceneObject)"/>
    public static void MatchPosition(this Component thing, Component template) => thing.Object.MatchPosition(template.Object);

    /// <param name="area">On the screen, as <see cref="UiRectExtensions.GetScreenRect"/> answers it.</param>
    public static void MatchPosition(this SceneObject thing, Area area)
    {
        var scale = thing.WorldScale.xy;
        thing.SizeDelta = area.Size / scale;
        thing.Position = Camera.Of(thing).ScreenToWorld(new(area.BottomLeft + area.Size * thing.Pivot, thing.Position.Z));
    }
}
