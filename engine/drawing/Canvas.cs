using System.Numerics;

namespace Engine;

/// <summary>
/// Draws the graphics on its object and on all objects below it in the tree. Canvases are sorted by <see cref="SortingLayer"/>, then by
/// <see cref="SortingOrder"/>, then by their position in the tree. A canvas inside another one is drawn as a part of it, unless it has a
/// layer, order or camera of its own. A disabled canvas draws nothing and catches no clicks.
/// </summary>
public sealed class Canvas : Component
{
    public const int AllLayers = ~0;

    /// <summary>The z coordinate of outermost canvases.</summary>
    const float Depth = 100;

    static readonly PerRun<Frame> Recording = new(() => new());

    int? _layer, _order;
    Camera? _camera;

    /// <summary>The vertices and draw commands for the next picture of the whole screen.</summary>
    public static Frame Frame => Recording.Value;

    /// <summary>
    /// The main sorting number of the canvas: canvases with higher numbers cover those with lower ones. Until a value is set, the parent
    /// canvas determines it.
    /// </summary>
    public int SortingLayer
    {
        get => _layer ?? Above?.SortingLayer ?? 0;
        set => Sort(ref _layer, value);
    }

    /// <summary>
    /// The sorting number among the canvases with the same <see cref="SortingLayer"/>: canvases with higher numbers cover those with lower
    /// ones. Until a value is set, the parent canvas determines it.
    /// </summary>
    public int SortingOrder
    {
        get => _order ?? Above?.SortingOrder ?? 0;
        set => Sort(ref _order, value);
    }

    /// <summary>The scale of the outermost canvas, by which the sizes of all objects on it are multiplied.</summary>
    public float ScaleFactor => Above?.ScaleFactor ?? Object.LocalScale.X;

    /// <summary>
    /// The camera that shows the canvas; null while the canvas is in no scene. Until a camera is set, this is the camera of the parent
    /// canvas or, without a parent canvas, the main camera.
    /// </summary>
    public Camera? WorldCamera
    {
        get => ObjectOrNull?.Scene is null ? null : _camera ?? Above?.WorldCamera ?? Camera.Main;
        set
        {
            _camera = value;
            ObjectOrNull?.TreeChanged();
        }
    }

    internal Camera? OwnCamera => _camera;

    /// <summary>
    /// Whether the canvas has its own position in the drawing order, instead of being drawn as a part of its parent canvas.
    /// </summary>
    internal bool IsDrawnSeparately => _layer is not null || _order is not null || _camera is not null || Above is null;

    Canvas? Above => ObjectOrNull?.Parent?.GetComponentInParents<Canvas>();

    protected internal override void OnCreated() => FillScreen();

    protected internal override void OnParentChanged() => FillScreen();

    static Area View
    {
        get
        {
            var half = Screen.Size / 2;
            return new(-half.X, -half.Y, half.X, half.Y);
        }
    }

    internal static void Record()
    {
        Frame.Begin(View);
        DrawingOrder.OfScreen.Record(Frame, Matrix3x2.Identity);
    }

    /// <summary>
    /// Draws the screen into a texture. All objects are drawn in their present state, which the player may not have seen yet.
    /// </summary>
    /// <param name="layers">A bit mask of the canvas layers to include. A canvas inside other canvases has the
    /// <see cref="SceneObject.Layer"/> of the outermost one.</param>
    public static void Capture(RenderTarget picture, int layers = AllLayers)
    {
        var frame = RenderTarget.Recording.Value;
        frame.Begin(View);
        DrawingOrder.OfScreen.Record(frame, Matrix3x2.Identity, layers);
        Renderer.Current?.Draw(frame, picture);
    }

    /// <summary>Makes the canvas fill the screen, unless it is inside another canvas.</summary>
    void FillScreen()
    {
        Object.FillsScreen = Above is null;
        if (!Object.FillsScreen) return;
        Object.Rect = Rect.Fill();
        Object.AnchoredPosition = new(0, 0, Depth);
    }

    void Sort(ref int? index, int value)
    {
        index = value;
        ObjectOrNull?.TreeChanged();
    }
}
