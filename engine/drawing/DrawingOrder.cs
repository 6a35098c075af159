using System.Numerics;

namespace Engine;

/// <summary>
/// Graphics in the order in which they are drawn: canvas by canvas, and within a canvas in the order of the object tree. The search for the
/// graphic under the pointer goes through them backwards.
/// </summary>
sealed class DrawingOrder
{
    /// <summary>
    /// Values such as the opacity, which a component sets for all graphics on its object and below it in the tree. <see cref="Parent"/> is
    /// the index of the scope whose values are inherited. It is lower than the scope's own index, except in the first scope, which inherits
    /// nothing.
    /// </summary>
    struct Scope(Component? owner, int parent, Camera? camera)
    {
        public readonly Component? Owner = owner;
        public readonly int Parent = parent;
        public readonly Camera? Camera = camera;
        public float Alpha;
        public bool CatchesPointer;
        public Area Clip;
        public SceneObject? PaintArea;
    }

    readonly record struct Entry(Graphic Graphic, int Scope);

    /// <summary>Graphics that are drawn directly one after the other, without any from other batches in between.</summary>
    sealed class Batch
    {
        public int Layer, Order;

        /// <summary>
        /// The <see cref="SceneObject.Layer"/> of the outermost canvas that contains the graphics of this batch; 0 if a single object is
        /// drawn into a <see cref="RenderTarget"/>.
        /// </summary>
        public int CanvasLayer;

        /// <summary>The camera that shows the graphics of this batch; null if an object is drawn by itself, without a camera.</summary>
        public Camera? Camera;
        public SpanList<Entry> Entries;
    }

    static readonly PerRun<DrawingOrder> ForScreen = new(() => new()), ForObject = new(() => new());

    readonly List<Batch> _batches = [];
    readonly Stack<Batch> _spare = [];
    SpanList<Scope> _scopes;
    int _version = -1;

    /// <summary>All graphics on the screen. The order is only determined again if the object tree has changed.</summary>
    public static DrawingOrder OfScreen
    {
        get
        {
            var order = ForScreen.Value;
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

    /// <summary>
    /// Returns the graphics of an object and of all objects below it in the tree. Canvases, groups and clip areas on the object's parents
    /// do not affect them.
    /// </summary>
    public static DrawingOrder Of(SceneObject sceneObject)
    {
        var order = ForObject.Value;
        order.Clear();
        order.Read(sceneObject, order.Open(int.MinValue, 0, 0, null), 0);
        return order;
    }

    /// <param name="frame">The frame to add the graphics to. Its <see cref="Frame.View"/> must be set.</param>
    /// <param name="fromWorld">Converts positions in the world to positions in the frame.</param>
    /// <param name="layers">A bit mask of the canvas layers to draw. A canvas inside other canvases has the <see cref="SceneObject.Layer"/>
    /// of the outermost one.</param>
    public void Record(Frame frame, Matrix3x2 fromWorld, int layers = Canvas.AllLayers)
    {
        UpdateScopes(frame.View, fromWorld);
        Camera? camera = null;
        var matrix = fromWorld;
        foreach (var batch in _batches)
        {
            if ((layers >> batch.CanvasLayer & 1) == 0 || !IsSeen(batch)) continue;
            if (batch.Camera != camera) matrix = ToFrame(camera = batch.Camera, fromWorld);
            foreach (var entry in batch.Entries.All) Draw(entry.Graphic, _scopes.All[entry.Scope], frame, matrix);
        }
    }

    /// <summary>
    /// Lists the graphics that catch the pointer at a point of the screen, from front to back. Graphics without a <see cref="UiRaycaster"/>
    /// on their object or its parents are included.
    /// </summary>
    public void FindAt(Vector2 position, List<Graphic> found)
    {
        found.Clear();
        var half = Screen.Size / 2;
        var point = position - half;
        UpdateScopes(new Area(-half.X, -half.Y, half.X, half.Y), Matrix3x2.Identity);
        Camera? camera = null;
        var worldPoint = point;
        for (int i = _batches.Count - 1; i >= 0; i--)
        {
            if (!IsSeen(_batches[i])) continue;
            if (_batches[i].Camera != camera)
            {
                var world = (camera = _batches[i].Camera)!.ScreenToWorld(new(position, 0));
                worldPoint = new(world.X, world.Y);
            }
            var entries = _batches[i].Entries.All;
            for (int j = entries.Length - 1; j >= 0; j--)
            {
                var graphic = entries[j].Graphic;
                ref var scope = ref _scopes.All[entries[j].Scope];
                if (graphic is { CatchesPointer: true, IsActiveAndEnabled: true } && scope.CatchesPointer && scope.Clip.Contains(point)
                    && graphic.Object.Covers(worldPoint)) found.Add(graphic);
            }
        }
    }

    static bool IsSeen(Batch batch) => batch.Camera is not { } camera || camera.Enabled && (camera.Layers >> batch.CanvasLayer & 1) != 0;

    static Matrix3x2 ToFrame(Camera? camera, Matrix3x2 fromWorld) => camera is null ? fromWorld : camera.ToScreen * fromWorld;

    void Clear()
    {
        _scopes.Clear();
        _scopes.Add(new Scope());
        foreach (var batch in _batches)
        {
            batch.Entries.Clear();
            batch.Camera = null;
            _spare.Push(batch);
        }
        _batches.Clear();
    }

    /// <summary>Adds an empty batch, which is drawn above all existing ones with the same layer and order.</summary>
    Batch Open(int layer, int order, int canvasLayer, Camera? camera)
    {
        if (!_spare.TryPop(out var batch)) batch = new Batch();
        (batch.Layer, batch.Order, batch.CanvasLayer, batch.Camera) = (layer, order, canvasLayer, camera);
        int index = _batches.Count;
        while (index > 0 && (_batches[index - 1].Layer, _batches[index - 1].Order).CompareTo((layer, order)) > 0) index--;
        _batches.Insert(index, batch);
        return batch;
    }

    void Read(SceneObject sceneObject, Batch? batch, int scope)
    {
        if (!sceneObject.ActiveInHierarchy) return;
        var components = sceneObject.Components;
        for (int i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if (component is Canvas { IsDrawnSeparately: true } canvas)
                batch = Open(canvas.SortingLayer, canvas.SortingOrder, batch?.CanvasLayer ?? sceneObject.Layer,
                    canvas.OwnCamera ?? (batch is null ? Camera.Main : batch.Camera));
            if (component is not (Canvas or CanvasGroup or ClipArea or PaintArea)) continue;
            _scopes.Add(new Scope(component, scope, batch?.Camera));
            scope = _scopes.Count - 1;
        }
        if (batch is not null)
            for (int i = 0; i < components.Count; i++)
                if (components[i] is Graphic graphic) batch.Entries.Add(new Entry(graphic, scope));
        for (int i = 0; i < sceneObject.ChildCount; i++) Read(sceneObject.Child(i), batch, scope);
    }

    /// <summary>
    /// Updates the values that each <see cref="Scope"/> sets for its graphics, such as opacity and clipping. They can change even if the
    /// object tree stays the same.
    /// </summary>
    void UpdateScopes(Area view, Matrix3x2 fromWorld)
    {
        var scopes = _scopes.All;
        scopes[0] = new Scope { Alpha = 1, CatchesPointer = true, Clip = view };
        for (int i = 1; i < scopes.Length; i++)
        {
            ref var scope = ref scopes[i];
            ref var parent = ref scopes[scope.Parent];
            (scope.Alpha, scope.CatchesPointer, scope.Clip, scope.PaintArea) = (parent.Alpha, parent.CatchesPointer, parent.Clip, parent.PaintArea);
            var owner = scope.Owner!;
            bool isOn = owner.IsActiveAndEnabled;
            if (scope.Camera != parent.Camera) scope.Clip = view.Intersect(scope.Camera!.Window);
            if (owner is Canvas && !isOn) (scope.Alpha, scope.CatchesPointer) = (0, false);
            if (!isOn) continue;
            if (owner is CanvasGroup group)
            {
                scope.Alpha *= group.Alpha;
                scope.CatchesPointer &= group.BlocksPointer;
            }
            else if (owner is ClipArea) scope.Clip = scope.Clip.Intersect(owner.Object.Area.Bounds(owner.Object.FlatMatrix * ToFrame(scope.Camera, fromWorld)));
            else if (owner is PaintArea) scope.PaintArea = owner.Object;
        }
    }

    /// <summary>Adds a graphic to the frame. An exception is only reported, so that the other graphics are still drawn.</summary>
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
            if (graphic.Material is { ReadsMap: true }) SetMapPositions(corners, scope.PaintArea ?? graphic.Object, fromWorld);
        }
        catch (Exception e)
        {
            Run.Current.Report(e, graphic, "drawing");
        }
    }

    /// <summary>
    /// Stores in each vertex its position within the area of the object <paramref name="over"/>, as fractions of the area's size. The
    /// shader reads the material's map (its second texture) at this position.
    /// </summary>
    static void SetMapPositions(Span<Vertex> corners, SceneObject over, Matrix3x2 fromWorld)
    {
        var area = over.Area;
        if (area.IsEmpty || !Matrix3x2.Invert(over.FlatMatrix * fromWorld, out var toArea)) return;
        foreach (ref var corner in corners) corner.MapPosition = (Vector2.Transform(corner.Position, toArea) - area.BottomLeft) / area.Size;
    }
}
