namespace Game;

public static class TutorialUtils
{
    /// <summary>Lays a thing that hangs on one point exactly over another one, wherever that stands.</summary>
    public static void MatchPosition(this SceneObject thing, SceneObject template)
    {
        var (area, scale) = (template.GetScreenRect(), thing.WorldScale.xy);
        thing.SizeDelta = area.Size / scale;
        thing.Position = Camera.Main.ScreenToWorld(new(area.Corner + area.Size * thing.Pivot, thing.Position.Z));
    }
}
