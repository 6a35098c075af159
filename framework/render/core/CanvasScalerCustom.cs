using System.Numerics;

namespace Framework;

/// <summary>
/// Scales the component's object so that it fits into the camera's part of the screen. The content of the object can then be designed for a
/// fixed size.
/// </summary>
public sealed class CanvasScalerCustom : UpdateInEditorCore
{
    const int AboveAll = 100;

    static readonly PerRun<Vector3> Last = new(static () => Vector3.One);

    readonly TextureImage _border = new() { Color = Color.Black, CatchesPointer = false };
    Vector2 _screen, _viewport;

    internal static Vector3 LastScale => Last.Value;

    public required Camera Camera { get; set; }
    public required CanvasScalerSettings Settings { get; set; }

    /// <summary>The factors by which the width and height of the canvas are scaled to fit the screen.</summary>
    public Vector2 CanvasScale { get; private set; } = Vector2.One;

    /// <summary>The size of the part of the screen that the camera fills.</summary>
    public Vector2 ScreenSize { get; private set; }

    /// <summary>
    /// The margin between the canvas and the edge of the camera's part of the screen, before the canvas is moved by <see cref="ShiftY"/>: X
    /// on the left and right, Y at the top and bottom. In the units of <see cref="Screen.Size"/>.
    /// </summary>
    public Vector2 DefaultOffset { get; private set; }

    /// <summary>
    /// The distance by which the canvas is moved up, in the units of <see cref="Screen.Size"/>; negative if it is moved down. This keeps
    /// the canvas off the strips at the top and bottom of the screen that <see cref="Settings"/> excludes.
    /// </summary>
    public float ShiftY { get; private set; }

    protected override void OnCreated()
    {
        Object.Add(new SceneObject("Border") { new Canvas { SortingOrder = AboveAll }, _border });
        Refresh();
    }

    /// <summary>
    /// Updates the scale of the canvas after the game's window was resized. Waits while the viewport of the camera is changing.
    /// </summary>
    protected override void OnUpdate()
    {
        var viewport = Camera.Viewport.Size;
        if (_screen != Screen.Size && _viewport == viewport) Refresh();
        _viewport = viewport;
    }

    public void Refresh()
    {
        (_screen, _viewport) = (Screen.Size, Camera.Viewport.Size);
        ScreenSize = _screen * _viewport;
        var reference = new Vector2(Settings.RefrenceWidth, Settings.RefrenceHeight);
        float strips = Settings.ShiftYBottom + Settings.ShiftYTop;
        var scale = (ScreenSize - new Vector2(0, strips)) / reference;
        float shape = ScreenSize.X / (ScreenSize.Y - strips);
        if (shape > Settings.MaximumAspectRatio) scale.X *= Settings.MaximumAspectRatio / shape;
        else if (shape < Settings.MinimumAspectRatio) scale.Y = reference.X / reference.Y * scale.X / Settings.MinimumAspectRatio;
        CanvasScale = scale;

        DefaultOffset = (ScreenSize - scale * reference) / 2;
        ShiftY = MathF.Max(0, Settings.ShiftYBottom - DefaultOffset.Y) - MathF.Max(0, Settings.ShiftYTop - DefaultOffset.Y);
        Object.Rect = Rect.Centre(reference.X, reference.Y);
        Object.LocalPosition = new(0, ShiftY, Settings.DefaultZ);
        Object.LocalScale = Last.Value = new(scale, scale.Y);

        _border.Object.Active = Settings.BlackBorder;
        _border.Object.Rect = Rect.Centre(ScreenSize.X / scale.X, ScreenSize.Y / scale.Y, 0, -ShiftY / scale.Y);
        _border.Hole = Area.At(-reference.X / 2, ShiftY / scale.Y - reference.Y / 2, reference.X, reference.Y);
    }
}
