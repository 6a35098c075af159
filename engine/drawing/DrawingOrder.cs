using System.Numerics;

namespace Engine;

/// <summary>
/// Graphics in the order in which they are drawn: canvas by canvas, each as it stands in the tree. Pictures go through it forwards,
/// the pointer backwards. The tree is read again only after it has changed.
/// </summary>
sealed class DrawingOrder
{
    /// <summary>What a canvas, a group or a clip area does to all below it. It builds on the one above, which comes earlier.</summary>
    struct Scope(Component? owner, int above, Camera? camera)
    {
        public readonly Component? Owner = owner;
        public readonly int Above = above;
        public readonly Camera? Camera = camera;
        public float Alpha;
        public bool Catches;
        public Area Clip;
        public SceneObject? PaintArea;
    }

    readonly record struct Turn(Graphic Graphic, int Scope);

    /// <summary>What is drawn in one go, since nothing from elsewhere can come between.</summary>
    sealed class Sheet
    {
        public int Layer, Order;

        /// <summary>The <see cref="SceneObject.Layer"/> of the outermost canvas.</summary>
        public int PictureLayer;

        /// <summary>None for a thing that is drawn by itself.</summary>
        public Camera? Camera;
        public SpanList<Turn> Turns;
    }

    static readonly PerRun<DrawingOrder> Screens = new(() => new()), Things = new(() => new());

    readonly List<Sheet> _sheets = [];
    readonly Stack<Sheet> _spare = [];
    SpanList<Scope> _scopes;
    int _version = -1;

    /// <summary>All that the player may see.</summary>
    public static DrawingOrder OfScreen
    {
        get
        {
            var order = Screens.Value;
            int version = Run.Current.TreeVersion;
            if (order._version == version) return order;
            order._version = version;
            order.Clear();
            for (int i = 0; i < Scenes.Opened.Count; i++)
            {
                var roots = Scenes.Opened[i].RootList;
                for (int j = 0; j < roots.Count; j++) order.Read(roots[j], null, 0);
            }
            return order;
        }
    }

    /// <summary>An object with all below it, whatever stands above.</summary>
    public static DrawingOrder Of(SceneObject thing)
    {
        var order = Things.Value;
        order.Clear();
        order.Read(thing, order.Open(int.MinValue, 0, 0, null), 0);
        return order;
    }

    /// <param name="frame">Gets what lies in its view.</param>
    /// <param name="fromWorld">To the units of the frame.</param>
    /// <param name="layers">A bit for each layer of outermost canvases that is drawn.</param>
    public void Record(Frame frame, Matrix3x2 fromWorld, int layers = Canvas.AllLayers)
    {
        Renew(frame.View, fromWorld);
        Camera? camera = null;
        var matrix = fromWorld;
        foreach (var sheet in _sheets)
        {
            if ((layers >> sheet.PictureLayer & 1) == 0 || !IsSeen(sheet)) continue;
            if (sheet.Camera != camera) matrix = See(camera = sheet.Camera, fromWorld);
            foreach (var turn in sheet.Turns.All) Draw(turn.Graphic, _scopes.All[turn.Scope], frame, matrix);
        }
    }

    /// <summary>Lists what catches the pointer at a point of the screen, front to back, whether or not a raycaster covers it.</summary>
    public void FindAt(Vector2 position, List<Graphic> found)
    {
        found.Clear();
        var half = Screen.Size / 2;
        var point = position - half;
        Renew(new Area(-half.X, -half.Y, half.X, half.Y), Matrix3x2.Identity);
        Camera? camera = null;
        var place = point;
        for (int i = _sheets.Count - 1; i >= 0; i--)
        {
            if (!IsSeen(_sheets[i])) continue;
            if (_sheets[i].Camera != camera)
            {
                var world = (camera = _sheets[i].Camera)!.ScreenToWorld(new(position, 0));
                place = new(world.X, world.Y);
            }
            var turns = _sheets[i].Turns.All;
            for (int j = turns.Length - 1; j >= 0; j--)
            {
                var graphic = turns[j].Graphic;
                ref var scope = ref _scopes.All[turns[j].Scope];
                if (graphic is { CatchesPointer: true, IsActiveAndEnabled: true } && scope.Catches && scope.Clip.Contains(point)
                    && graphic.Object.Covers(place)) found.Add(graphic);
            }
        }
    }

    static bool IsSeen(Sheet sheet) => sheet.Camera is not { } camera || camera.Enabled && (camera.Layers >> sheet.PictureLayer & 1) != 0;

    static Matrix3x2 See(Camera? camera, Matrix3x2 fromWorld) => camera is null ? fromWorld : camera.ToScreen * fromWorld;

    void Clear()
    {
        _scopes.Clear();
        _scopes.Add(new Scope());
        foreach (var sheet in _sheets)
        {
            sheet.Turns.Clear();
            sheet.Camera = null;
            _spare.Push(sheet);
        }
        _sheets.Clear();
    }

    /// <summary>A new sheet, above all others with the same layer and order.</summary>
    Sheet Open(int layer, int order, int pictureLayer, Camera? camera)
    {
        if (!_spare.TryPop(out var sheet)) sheet = new Sheet();
        (sheet.Layer, sheet.Order, sheet.PictureLayer, sheet.Camera) = (layer, order, pictureLayer, camera);
        int index = _sheets.Count;
        while (index > 0 && (_sheets[index - 1].Layer, _sheets[index - 1].Order).CompareTo((layer, order)) > 0) index--;
        _sheets.Insert(index, sheet);
        return sheet;
    }

    void Read(SceneObject sceneObject, Sheet? sheet, int scope)
    {
        if (!sceneObject.ActiveInHierarchy) return;
        var components = sceneObject.Components;
        for (int i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if (component is Canvas { StandsAlone: true } canvas)
                sheet = Open(canvas.SortingLayer, canvas.SortingOrder, sheet?.PictureLayer ?? sceneObject.Layer,
                    canvas.OwnCamera ?? (sheet is null ? Camera.Main : sheet.Camera));
            if (component is not (Canvas or CanvasGroup or ClipArea or PaintArea)) continue;
            _scopes.Add(new Scope(component, scope, sheet?.Camera));
            scope = _scopes.Count - 1;
        }
        if (sheet is not null)
            for (int i = 0; i < components.Count; i++)
                if (components[i] is Graphic graphic) sheet.Turns.Add(new Turn(graphic, scope));
        for (int i = 0; i < sceneObject.ChildCount; i++) Read(sceneObject.Child(i), sheet, scope);
    }

    /// <summary>Works out what holds at this moment.</summary>
    void Renew(Area view, Matrix3x2 fromWorld)
    {
        var scopes = _scopes.All;
        scopes[0] = new Scope { Alpha = 1, Catches = true, Clip = view };
        for (int i = 1; i < scopes.Length; i++)
        {
            ref var scope = ref scopes[i];
            ref var above = ref scopes[scope.Above];
            (scope.Alpha, scope.Catches, scope.Clip, scope.PaintArea) = (above.Alpha, above.Catches, above.Clip, above.PaintArea);
            var owner = scope.Owner!;
            bool isOn = owner.IsActiveAndEnabled;
            if (scope.Camera != above.Camera) scope.Clip = view.Intersect(scope.Camera!.Window);
            if (owner is Canvas && !isOn) (scope.Alpha, scope.Catches) = (0, false);
            if (!isOn) continue;
            if (owner is CanvasGroup group)
            {
                scope.Alpha *= group.Alpha;
                scope.Catches &= group.BlocksPointer;
            }
            else if (owner is ClipArea) scope.Clip = scope.Clip.Intersect(owner.Object.Area.Bounds(owner.Object.FlatMatrix * See(scope.Camera, fromWorld)));
            else if (owner is PaintArea) scope.PaintArea = owner.Object;
        }
    }

    /// <summary>A graphic that fails is left out, and the others are drawn.</summary>
    static void Draw(Graphic graphic, in Scope scope, Frame frame, Matrix3x2 fromWorld)
    {
        if (scope.Alpha <= 0 || scope.Clip.IsEmpty || !graphic.IsActiveAndEnabled) return;
        try
        {
            var matrix = graphic.ToWorld * fromWorld;
            if (matrix.GetDeterminant() == 0) return;
            if (graphic.HidesAllBelow && scope.Alpha == 1 && scope.Clip == frame.View && graphic.Object.Area.Bounds(matrix).Contains(frame.View))
                frame.Begin(frame.View);
            var corners = frame.Draw(graphic.Mesh, matrix, scope.Alpha, scope.Clip);
            if (graphic.Material is { ReadsPlace: true }) SetPlaces(corners, scope.PaintArea ?? graphic.Object, fromWorld);
        }
        catch (Exception e)
        {
            Run.Current.Report(e, graphic, "drawing");
        }
    }

    /// <summary>Places are shares of the area that a paint map is spread over.</summary>
    static void SetPlaces(Span<Vertex> corners, SceneObject over, Matrix3x2 fromWorld)
    {
        var area = over.Area;
        if (area.IsEmpty || !Matrix3x2.Invert(over.FlatMatrix * fromWorld, out var toArea)) return;
        foreach (ref var corner in corners) corner.Place = (Vector2.Transform(corner.Position, toArea) - area.BottomLeft) / area.Size;
    }
}
