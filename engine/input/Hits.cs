/*
 * Finds the graphics under a point by walking the object tree. Find starts Collect at each enabled
 * canvas that stands alone, Collect descends depth-first and asks Covers about each place, and the
 * shared list fills from back to front until Find reverses it.
 */
using System.Numerics;

namespace Engine;

/// <summary>What the player sees at a point.</summary>
static class Hits
{
    /// <summary>Graphics that catch the pointer, front to back, whether or not a raycaster covers them.</summary>
    public static void Find(Vector2 position, List<Graphic> found)
    {
        found.Clear();
        // The pointer starts at (-1, -1), so nothing is hit before its first report.
        if (position.X < 0 || position.Y < 0 || position.X >= Screen.Width || position.Y >= Screen.Height) return;
        var point = Camera.Main.ScreenToWorld(new(position, 0));
        var canvases = SceneObject.All<Canvas>().Where(canvas => canvas.Enabled && canvas.StandsAlone);
        foreach (var canvas in canvases.OrderBy(canvas => canvas.SortingLayer).ThenBy(canvas => canvas.SortingOrder))
            Collect(canvas.Object, canvas, point, found);
        found.Reverse();
    }

    static void Collect(SceneObject place, Canvas root, Vector3 point, List<Graphic> found)
    {
        if (!place.ActiveInHierarchy) return;
        foreach (var component in place.Components)
        {
            // Returning here skips the children too, so these checks run before any graphic is
            // added.
            if (component is Canvas { Enabled: false } or CanvasGroup { Enabled: true, BlocksPointer: false }) return;
            // Find visits such a canvas separately, in its own sorting order; descending here
            // would list its graphics twice.
            if (component is Canvas { StandsAlone: true } && component != root) return;
            if (component is ClipArea { Enabled: true } && !Covers(place, point)) return;
        }
        foreach (var component in place.Components)
            if (component is Graphic { CatchesPointer: true, IsActiveAndEnabled: true } graphic && Covers(place, point)) found.Add(graphic);
        for (int i = 0; i < place.ChildCount; i++) Collect(place.Child(i), root, point, found);
    }

    static bool Covers(SceneObject place, Vector3 point)
    {
        // A place scaled to zero has no inverse matrix for ToLocal.
        if (place.FlatMatrix.GetDeterminant() == 0) return false;
        var (area, local) = (place.Area, place.ToLocal(point));
        // Right and top edges are excluded, so adjoining areas never share a point.
        return local.X >= area.Left && local.X < area.Right && local.Y >= area.Bottom && local.Y < area.Top;
    }
}
