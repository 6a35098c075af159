using System.Numerics;

namespace Engine;

/// <summary>
/// A two-dimensional view of the world, which fills the screen or a part of it. By default, the point (0, 0) of the world is in the middle,
/// and the world is not scaled. Converting a position between world and screen does not change z.
/// </summary>
public sealed class Camera
{
    static readonly PerRun<Camera> ThisRun = new(() => new());

    /// <summary>The camera that shows all canvases for which no other camera is set.</summary>
    public static Camera Main => ThisRun.Value;

    /// <summary>Returns the camera that shows an object to the player; the main camera if the object is on no canvas.</summary>
    public static Camera Of(SceneObject? element) => element?.GetComponentInParent<Canvas>()?.WorldCamera ?? Main;

    public bool Enabled { get; set; } = true;

    /// <summary>The point of the world in the middle of the camera's view.</summary>
    public Vector2 Position { get; set; }

    /// <summary>The width and height of the visible part of the world. Null to show the world without scaling it.</summary>
    public Vector2? Size { get; set; }

    /// <summary>The part of the screen that the camera fills, as fractions of the screen's size from its lower left corner.</summary>
    public Area Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>
    /// A bit mask of the canvas layers that the camera shows. A canvas inside other canvases has the <see cref="SceneObject.Layer"/> of the
    /// outermost one.
    /// </summary>
    public int Layers { get; set; } = Canvas.AllLayers;

    /// <summary>
    /// The part of the screen that the camera fills, relative to the middle of the screen, in units of the 720 × 1280 layout.
    /// </summary>
    internal Area Window
    {
        get
        {
            var size = Screen.Size;
            return Area.At((Viewport.Left - 0.5f) * size.X, (Viewport.Bottom - 0.5f) * size.Y, Viewport.Width * size.X, Viewport.Height * size.Y);
        }
    }

    /// <summary>The factors by which the camera enlarges the world horizontally and vertically; 0 if the camera shows nothing.</summary>
    Vector2 Scale
    {
        get
        {
            var size = Size ?? Window.Size;
            return Viewport.IsEmpty || !(size.X > 0 && size.Y > 0) ? Vector2.Zero : Viewport.Size * Screen.Size / size;
        }
    }

    /// <summary>
    /// The screen position of the world's point (0, 0). Like <see cref="Window"/>, it is relative to the middle of the screen.
    /// </summary>
    Vector2 Origin => Window.Centre - Position * Scale;

    /// <summary>Converts positions in the world to positions on the screen, relative to the middle of the screen.</summary>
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

    /// <summary>
    /// Converts a position in the world to a position in the camera's view, as fractions of the view's size from its lower left corner.
    /// </summary>
    public Vector3 WorldToViewport(Vector3 point) => (point - new Vector3(Position, 0)) / View + Half;
    public Vector3 ViewportToWorld(Vector3 point) => (point - Half) * View + new Vector3(Position, 0);

    static Vector3 Half => new(0.5f, 0.5f, 0);

    Vector3 View => new(Size ?? Window.Size, 1);
}
