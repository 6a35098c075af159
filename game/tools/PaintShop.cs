using System.Collections;
using System.Globalization;

namespace Game;

/// <summary>A number of the lacquer. Without its wire the mixer goes on without it.</summary>
/// <param name="Light">On while it is connected.</param>
public sealed record PaintNumber(SliderWithInputField Control, Button Wire, SceneObject Light);

/// <summary>
/// Tries one lacquer on the cars of all bodies. A colour and three numbers are mixed to it; from there it goes to the cars, and to the
/// line that gives it to one of the game.
/// </summary>
public sealed class PaintShop : Component
{
    readonly TriggerNodeGraph _graph = new();
    readonly List<(SceneObject Part, TransformSnapshot AsDrawn)> _attachments = [];
    readonly HashSet<string> _pictures = [];
    OutputTriggerNode<UnitMaterial>? _painter;
    UnitMaterialComponent? _paint;
    Action? _showSources;
    int _shown;

    /// <summary>One of each body. The first one brings the first lacquer.</summary>
    public required IReadOnlyList<CarSkinDefinition> Cars { get; init; }
    public required Button Previous { get; init; }
    public required Button Next { get; init; }
    public required Label CarName { get; init; }
    public required SceneObject FromTheSide { get; init; }
    public required SceneObject FromAbove { get; init; }

    public required ColorPicker ColorPicker { get; init; }
    public required PaintNumber Shininess { get; init; }
    public required PaintNumber Glossiness { get; init; }
    public required PaintNumber MidtoneBoost { get; init; }

    /// <summary>All of them as they were at first.</summary>
    public required Button Clear { get; init; }

    /// <summary>Of the front attachment: how far it stands out, and its size.</summary>
    public required SliderWithInputField AttachmentPlace { get; init; }
    public required SliderWithInputField AttachmentSize { get; init; }

    public required Label Line { get; init; }
    public required Button Copy { get; init; }

    protected override void OnCreated()
    {
        var (lacquer, first) = (new PaintMixer(_graph), Cars[0].BodyMaterial);
        var color = new InputTriggerNode<Color>(_graph, first.Color);
        lacquer.Color.Connect(color);
        ColorPicker.OnColorChanged.AddListener(chosen => color.Value = chosen);
        _showSources = () => ColorPicker.SetColor(color.Value);
        Connect(Shininess, first.Shininess, lacquer.Shininess);
        Connect(Glossiness, first.Glossiness, lacquer.Glossiness);
        Connect(MidtoneBoost, first.MidtoneBoost, lacquer.MidtoneBoost);
        _painter = new(_graph, UnitMaterial.Plain, Paint) { StampChangeAction = StampChangeAction.DoNotPropagate };
        _painter.Input.Connect(lacquer);
        _showSources();
        Clear.Clicked += () =>
        {
            _graph.ClearAndInvalidateAll();
            _graph.UpdateAllNodes();
            _showSources();
        };

        Previous.Clicked += () => Choose(_shown + Cars.Count - 1);
        Next.Clicked += () => Choose(_shown + 1);
        foreach (var slider in (SliderWithInputField[])[AttachmentPlace, AttachmentSize]) slider.OnValueChanged.AddListener(_ => PlaceAttachments());
        Copy.Clicked += () => Clipboard.Text = Line.Text;
        Choose(0);
    }

    protected override void OnDestroyed() => SkinSprites.Unload(_pictures, GameMode.Current!);

    void Connect(PaintNumber number, float first, NodeInput<float> input)
    {
        var source = new InputTriggerNode<float>(_graph, first);
        input.Connect(source);
        number.Control.OnValueChanged.AddListener(value => source.Value = value);
        number.Wire.Clicked += () =>
        {
            number.Light.Active = !number.Light.Active;
            if (number.Light.Active) input.Connect(source);
            else input.Disconnect(source);
        };
        _showSources += () => number.Control.SetValue(source.Value);
    }

    void Paint(UnitMaterial lacquer)
    {
        if (_paint != null) _paint.UnitMaterial = lacquer;
        Line.Text = string.Create(CultureInfo.InvariantCulture, $"body: new(Color.Of(0x{ColorHelper.ColorToHex(lacquer.Color)}), "
            + $"{lacquer.Shininess}f, {lacquer.Glossiness}f, {lacquer.MidtoneBoost}f),");
    }

    void Choose(int car)
    {
        _shown = car % Cars.Count;
        CarName.Text = Cars[_shown].DisplayName;
        FromTheSide.DestroyChildren();
        FromAbove.DestroyChildren();
        _attachments.Clear();
        StopRoutines();
        StartRoutine(Show(Cars[_shown]));
    }

    IEnumerator Show(CarSkinDefinition car)
    {
        SkinSprites.Unload(_pictures, GameMode.Current!);
        _pictures.Add(car.Parts!);
        yield return Art.Load(_pictures);
        ABaseCarView[] views = [car.Build!.TemplateInSlot.Copy(FromTheSide), car.Build.TemplateOnTrack.Copy(FromAbove)];
        foreach (var view in views)
        {
            view.ApplySkin(car, null);
            view.SkipAllAnimations();
            view.Object.Add(new ScaleToFit());
            var attachment = view.Images.Bumper.Object;
            _attachments.Add((attachment, TransformSnapshot.FromTransform(attachment)));
        }
        _paint = FromTheSide.Add(new UnitMaterialComponent { TargetImages = [.. views.Select(static view => view.Images.NewBody)] });
        _painter!.InvalidateAndUpdate();
        PlaceAttachments();
    }

    void PlaceAttachments()
    {
        var offset = new CarPartOffset
        {
            Scale = new(AttachmentSize.Value),
            InSlot = new(AttachmentPlace.Value, 0),
            OnTrack = new(0, -AttachmentPlace.Value),
        };
        foreach (var (part, asDrawn) in _attachments) asDrawn.ApplyTo(part);
        if (_attachments is not [var fromTheSide, var fromAbove]) return;
        offset.ApplyInSlot(fromTheSide.Part);
        offset.ApplyOnTrack(fromAbove.Part);
    }
}
