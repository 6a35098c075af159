using System.Numerics;

namespace Engine;

/// <summary>
/// A flat view of the world, in a part of the screen. At first it sees (0, 0) in its middle and one unit as one unit of the screen.
/// Depth passes through.
/// </summary>
public sealed class Camera
{
    static readonly PerRun<Camera> ThisRun = new(() => new());

    /// <summary>Draws every canvas that names no other.</summary>
    public static Camera Main => ThisRun.Value;

    /// <summary>That which shows an element to the player.</summary>
    public static Camera Of(SceneObject? element) => element?.GetComponentInParent<Canvas>()?.WorldCamera ?? Main;

    public bool Enabled { get; set; } = true;

    /// <summary>What lies in the middle of its view.</summary>
    public Vector2 Position { get; set; }

    /// <summary>Width and height of its view in the world; none for those of its part of the screen.</summary>
    public Vector2? Size { get; set; }

    /// <summary>Where it draws, in shares of the screen from its lower left corner.</summary>
    public Area Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>A bit for each <see cref="SceneObject.Layer"/> of outermost canvases that it draws.</summary>
    public int Layers { get; set; } = Canvas.AllLayers;

    /// <summary>The viewport, from the middle of the screen.</summary>
    internal Area Window
    {
        get
        {
            var size = Screen.Size;
            return Area.At((Viewport.Left - 0.5f) * size.X, (Viewport.Bottom - 0.5f) * size.Y, Viewport.Width * size.X, Viewport.Height * size.Y);
        }
    }

    /// <summary>Units of the screen for each unit of the world; 0 while nothing can be seen.</summary>
    Vector2 Scale
    {
        get
        {
            var size = Size ?? Window.Size;
            return Viewport.IsEmpty || !(size.X > 0 && size.Y > 0) ? Vector2.Zero : Viewport.Size * Screen.Size / size;
        }
    }

    /// <summary>Where the world's (0, 0) lies, from the middle of the screen.</summary>
    Vector2 Origin => Window.Centre - Position * Scale;

    /// <summary>From the world to places that are counted from the middle of the screen.</summary>
    internal Matrix3x2 ToScreen
    {
        get
        {
            var (scale, origin) = (Scale, Origin);
            return new(scale.X, 0, 0, scale.Y, origin.X, origin.Y);
        }
    }

    public Vector3 WorldToScreen(Vector3 point) =>
        point * new Vector3(Scale, 1) + new Vector3(Origin + Screen.Size / 2, 0);

    public Vector3 ScreenToWorld(Vector3 point)
    {
        var scale = Scale;
        return scale == Vector2.Zero ? new(Position, point.Z) : (point - new Vector3(Origin + Screen.Size / 2, 0)) / new Vector3(scale, 1);
    }

    /// <summary>Shares of its viewport.</summary>
    public Vector3 WorldToViewport(Vector3 point) => (point - new Vector3(Position, 0)) / View + Half;
    public Vector3 ViewportToWorld(Vector3 point) => (point - Half) * View + new Vector3(Position, 0);

    static Vector3 Half => new(0.5f, 0.5f, 0);

    Vector3 View => new(Size ?? Window.Size, 1);
}
