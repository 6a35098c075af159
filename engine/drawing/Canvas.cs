using System.Numerics;

namespace Engine;

/// <summary>
/// Draws the graphics below it. Canvases are drawn by layer, then by order, then as they stand in the tree. One inside another
/// stays in its place there unless it is given a layer or an order of its own. Switched off it draws and catches nothing.
/// </summary>
public sealed class Canvas : Component
{
    public const int AllLayers = ~0;

    /// <summary>Where canvases stand before the camera.</summary>
    const float Depth = 100;

    static readonly PerRun<Frame> Recording = new(() => new());

    int? _layer, _order;
    Camera? _camera;

    /// <summary>What the player sees next.</summary>
    public static Frame Frame => Recording.Value;

    /// <summary>That of the canvas above until it is set.</summary>
    public int SortingLayer
    {
        get => _layer ?? Above?.SortingLayer ?? 0;
        set => Sort(ref _layer, value);
    }

    /// <summary>Within the layer; that of the canvas above until it is set.</summary>
    public int SortingOrder
    {
        get => _order ?? Above?.SortingOrder ?? 0;
        set => Sort(ref _order, value);
    }

    /// <summary>Units of the screen for each unit of the outermost canvas.</summary>
    public float ScaleFactor => Above?.ScaleFactor ?? Object.LocalScale.X;

    /// <summary>That which shows it to the player: that of the canvas above until it is set. None while it does not stand in the game.</summary>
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

    /// <summary>Whether it is drawn in a turn of its own.</summary>
    internal bool StandsAlone => _layer is not null || _order is not null || _camera is not null || Above is null;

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

    /// <summary>Draws the screen into a picture as it is at this moment, not as the player saw it last.</summary>
    /// <param name="layers">A bit for each <see cref="SceneObject.Layer"/> of outermost canvases that is wanted.</param>
    public static void Capture(RenderTarget picture, int layers = AllLayers)
    {
        var frame = RenderTarget.Recording.Value;
        frame.Begin(View);
        DrawingOrder.OfScreen.Record(frame, Matrix3x2.Identity, layers);
        Renderer.Current?.Draw(frame, picture);
    }

    /// <summary>Only an outermost canvas fills the screen.</summary>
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
