/*
 * Simulates the screen of a device inside the exhibit: a second camera draws a canvas of its own
 * into a part of the window. Build connects a slider to a variable, whose callback sets
 * SmallScreen.Shape. SmallScreen reads the shape in each frame, moves its camera's viewport, and
 * refreshes its canvas scaler when the size has changed. The buttons "Strips" and "Bars" flip
 * flags from which SmallScreen makes new settings, while "Layer" toggles an object whose mask
 * covers the layer of StarsAbove.
 */
using System.Numerics;

namespace Content;

/// <summary>The part of the developers' gallery that shows how a canvas adapts to a screen of any shape.</summary>
public static class ScreenInScreen
{
    /// <summary>The layer of <see cref="StarsAbove"/>, on which nothing else is drawn.</summary>
    const int LayerAbove = 20;

    public static readonly Asset<Exhibit> Exhibit = new(() => new()
    {
        Number = 15,
        Title = "A screen in the screen",
        Template = new(Build),
    });

    static SceneObject Build()
    {
        var shape = new FloatVariable { Value = 0.5f };
        var map = new SceneObject("Map", Rect.FromTopLeft(0, 742, 150, 90))
        {
            Ui.Decoration("Ground", Rect.Fill(), Sprites.Inset), new ClipArea(), new ScreenPositionTranslator(),
            Ui.Decoration("Dot", Rect.Centre(24, 24), Sprites.LampOn).Assign(out var dot),
        };
        var screen = new SmallScreen
        {
            Dot = dot.Object,
            Widths = new() { Value = new(220, 580) },
            Heights = new() { Value = new(220, 500) },
        };
        var share = Ui.Text("Share", Rect.FromTopLeft(200, 598, 200, 36), TextStyles.Explanation);
        // One callback sets both the simulated screen and the label, so the two show the same
        // value. The slider writes to the variable and never to the screen directly.
        shape.RegisterAutoUpdate((variable, _) => (screen.Shape, share.Text) = (variable.Value, variable.ToString()));
        var slider = Controls.Slider("Shape", Rect.FromTopLeft(40, 570, 520, 24), 0, 1);
        slider.Value = shape;
        slider.Changed += value => shape.Value = value;
        // The mask has one bit for each layer, so 1 << 20 selects layer 20 alone. The button
        // "Layer" toggles this object, not the stars.
        var layer = new SceneObject("Layer") { new GlobalCameraLayerBehaviour { Mask = 1 << LayerAbove } };
        // The object "Screen" has no size, because SmallScreen centres its picture on the object's
        // position. (300, 265) is the middle of the desk of 600 by 530.
        return new("Exhibit", Rect.Fill())
        {
            Ui.Decoration("Desk", Rect.FromTopLeft(0, 0, 600, 530), Sprites.Inset),
            new SceneObject("Screen", Rect.FromTopLeft(300, 265, 0, 0)) { screen },
            new SceneObject("Stars", Rect.FromTopLeft(90, 70, 0, 0)) { new StarsAbove() },
            slider,
            share,
            layer,
            map,
            Switch("Strips", 0, screen.SwitchStrips),
            Switch("Bars", 205, screen.SwitchBars),
            Switch("Layer", 410, () => layer.Active = !layer.Active),
            Sizes(),
        };
    }

    static Button Switch(string name, float x, Action use)
    {
        var button = Ui.Button(name, Rect.FromTopLeft(x, 640, 190, 84), Buttons.Neutral, TextStyles.Button, out var caption);
        caption.Text = name;
        button.Clicked += use;
        return button;
    }

    /// <summary>
    /// Reads the measures once, while the exhibit is built; the text is not updated afterwards. The
    /// invariant format keeps the decimal point the same in all languages.
    /// </summary>
    static Label Sizes()
    {
        var (dots, pixels) = (ScreenSizeHelper.GetDpi(), ScreenSizeHelper.GetDevicePixelRatio());
        var (width, height) = (ScreenSizeHelper.GetDPIWitdth(1, 1), ScreenSizeHelper.GetDPIHeight(1, 1));
        var text = Ui.Text("Sizes", Rect.FromTopLeft(166, 742, 434, 90), TextStyles.Explanation with { Wraps = true });
        text.Text = FormattableString.Invariant($"{dots} dots an inch, {pixels} pixels a point, {width:0} × {height:0} points");
        return text;
    }

    sealed class SmallCanvas : ACanvasPositionTranslator;

    /// <summary>
    /// Simulates the screen of a device, in a rectangle around the position of this object. The simulated screen has a canvas and a camera
    /// of its own.
    /// </summary>
    sealed class SmallScreen : Component
    {
        const float Side = 400;

        readonly Camera _camera = new();
        readonly SmallCanvas _view = new();
        /// <summary>
        /// Holds the delayed pointer position in world units. OnFrame sets its target and then
        /// advances it by the time of the frame.
        /// </summary>
        readonly Vector2Spring _pull = new(default, strength: 150, damping: 0.0005f);
        CanvasScalerCustom _canvas = null!;
        ACanvasStrip[] _rows = [];
        SceneObject _marker = null!;
        /// <summary>
        /// The size in pixels that the last call of Follow computed. It starts at zero, so the
        /// first call reports a change.
        /// </summary>
        Vector2 _size;
        bool _hasStrips, _hasBars;

        /// <summary>
        /// The width grows with Shape while the height shrinks. With the ranges from Build, 0 gives
        /// 220 by 500, 0.5 gives 400 by 360, and 1 gives 580 by 220.
        /// </summary>
        public required FloatRangeVariable Widths { get; init; }
        public required FloatRangeVariable Heights { get; init; }

        /// <summary>
        /// A dot on a small map of the screen that <see cref="SmallScreen"/> simulates. It follows the pointer with a short delay.
        /// </summary>
        public required SceneObject Dot { get; init; }

        /// <summary>The shape of the simulated screen, from 0 (tall and narrow) to 1 (wide and low).</summary>
        public float Shape { get; set; }

        protected override void OnCreated()
        {
            // Gives the camera its position and viewport before the canvas scaler receives it. The
            // result is not needed, as the scaler does not exist yet.
            Follow();
            _canvas = new() { Camera = _camera, Settings = Settings() };
            SceneObject coin = Picture("Coin", 70, Sprites.Coin), diamond = Picture("Diamond", 70, Sprites.Diamond);
            // Each strip handles one picture, and is later added to the same "Place" object as
            // that picture. Apply reaches both strips through this array.
            _rows = [new CanvasScalerAdvanced { ScrollItems = [coin] }, new CanvasScalerShiftY { ScrollItems = [diamond] }];
            _marker = Picture("Marker", 60, Sprites.Pin);
            // The marker is placed beside the object that holds the canvas scaler, not under it,
            // so it gets a scaling component of its own.
            _marker.Add(new ScaleCustomByCanvas());
            // Has the same size and sprite as the other lamp, so that any difference between the
            // two comes from ScaleConstantRatio.
            var round = Picture("Lamp", 100, Sprites.StationDone);
            round.Add(new ScaleConstantRatio());
            Object.Add(new SceneObject("Seen")
            {
                new Canvas { WorldCamera = _camera },
                _view,
                new ViewCameraPositionTranslator { Camera = _camera },
                new SceneObject("Canvas")
                {
                    _canvas,
                    new SceneObject("Ground") { new Image { Color = Colors.Cold }, new ScaleImageFullscreen { EnabledCanvasShift = true } },
                    Ui.Decoration("Card", Rect.Fill(12), Sprites.Card),
                    At(-90, 70, Picture("Lamp", 100, Sprites.StationDone)),
                    At(90, 70, round),
                    At(-90, -100, coin, _rows[0]),
                    At(90, -100, diamond, _rows[1]),
                },
                _marker,
            });
        }

        static SceneObject Picture(string name, float size, Sprite sprite) => Ui.Decoration(name, Rect.Centre(size, size), sprite).Object;

        /// <summary>
        /// Wraps a picture in an object without size at the given offset from the centre. The
        /// components go on the wrapper, not on the picture.
        /// </summary>
        static SceneObject At(float x, float y, SceneObject thing, params ReadOnlySpan<Component> parts)
        {
            var sceneObject = new SceneObject("Place", Rect.Centre(0, 0, x, y)) { thing };
            foreach (var part in parts) sceneObject.Add(part);
            return sceneObject;
        }

        protected override void OnFrame()
        {
            // The camera follows in each frame, but the canvas is laid out again only after a
            // change of size.
            if (Follow()) _canvas.Refresh();
            // Without a view service the spring keeps its last target, so the marker comes to rest
            // there.
            if (AGame.Service<ViewCameraPositionTranslator>() is { } view) _pull.TargetValue = view.ScreenToWorld(new(Pointer.Position, 0)).xy;
            _pull.Update(Run.Clock.Delta);
            _marker.Position = new(_pull.Value, 0);
            // The position goes from the world to the viewport of the simulated screen, and from
            // there to the map. The dot therefore shows where the marker is relative to that
            // screen, whatever its shape.
            if (AGame.Service<IScreenPositionTranslator>() is { } map) Dot.AnchoredPosition = map.ViewportToScreen(_view.WorldToViewport(_marker.Position));
        }

        /// <summary>
        /// Adjusts the camera to <see cref="Shape"/>, to the size of the window, and to the position of this object on the screen.
        /// </summary>
        /// <returns>Whether the size of the camera's picture has changed.</returns>
        bool Follow()
        {
            var before = _size;
            _size = new(Widths.Value.LinearEvaluateFor(Shape), Heights.Value.LinearEvaluateFor(1 - Shape));
            // This object must be below a canvas that has a world camera; otherwise this line
            // throws.
            var middle = GetComponentInParent<Canvas>()!.WorldCamera!.WorldToScreen(Object.Position);
            // Turns pixels into shares of the window. In a window of 1000 by 800, a size of 400 by
            // 360 around (500, 400) gives the corner (0.3, 0.275) and the share (0.4, 0.45).
            var (corner, share) = ((new Vector2(middle.X, middle.Y) - _size / 2) / Screen.Size, _size / Screen.Size);
            _camera.Position = new(Object.Position.X, Object.Position.Y);
            _camera.Viewport = Area.At(corner.X, corner.Y, share.X, share.Y);
            // A mere change of position returns false, since it leaves the size of the canvas as
            // it was.
            return _size != before;
        }

        public void SwitchStrips()
        {
            _hasStrips = !_hasStrips;
            Apply();
        }

        public void SwitchBars()
        {
            _hasBars = !_hasBars;
            Apply();
        }

        /// <summary>
        /// Makes new settings from the two flags and hands them on. The strips keep their own copy
        /// of the lower shift, so it must be set on each of them before its refresh.
        /// </summary>
        void Apply()
        {
            _canvas.Settings = Settings();
            _canvas.Refresh();
            foreach (var row in _rows)
            {
                row.ShiftYBottom = _canvas.Settings.ShiftYBottom;
                row.Refresh();
            }
        }

        /// <summary>
        /// The slider can pass both limits of the aspect ratio: 220 by 500 is 0.44 and 580 by 220
        /// is about 2.6, while the middle, 400 by 360, is 1.1 and lies within them.
        /// </summary>
        CanvasScalerSettings Settings() => new()
        {
            RefrenceWidth = Side,
            RefrenceHeight = Side,
            MinimumAspectRatio = 0.7f,
            MaximumAspectRatio = 1.4f,
            ShiftYTop = _hasStrips ? 30 : 0,
            ShiftYBottom = _hasStrips ? 60 : 0,
            BlackBorder = _hasBars,
        };
    }

    /// <summary>
    /// Draws stars at the position of this object. The stars are on their own layer, which the button "Layer" hides and shows.
    /// </summary>
    sealed class StarsAbove : Component
    {
        SceneObject _canvas = null!;

        protected override void OnCreated()
        {
            var stars = Ui.Decoration("Stars", Rect.Centre(150, 150), Sprites.StarsFew).Object;
            // The stars are not below this object in the scene, so they need this component to
            // stay at its position.
            stars.Add(new SyncObjectPosition { TargetTransform = Object });
            _canvas = new("Above") { new Canvas(), new GlobalCameraLinkToCanvas(), stars };
            _canvas.Layer = LayerAbove;
            // The canvas is added to the scene itself and not to this object, which is why
            // OnDestroyed has to destroy it explicitly.
            Object.Scene!.Add(_canvas);
        }

        protected override void OnDestroyed() => _canvas.Destroy();
    }
}
