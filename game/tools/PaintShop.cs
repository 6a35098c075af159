using System.Collections;
using System.Globalization;

namespace Game;

/// <summary>
/// The slider for one of the numbers that define a paint. The button <see cref="Wire"/> switches the slider off and on. While the slider is
/// off, the number is 0.
/// </summary>
/// <param name="Light">An indicator that is visible while the paint uses the slider's value, and hidden while it uses 0 instead.</param>
public sealed record PaintNumber(SliderWithInputField Control, Button Wire, SceneObject Light);

/// <summary>
/// Lets a developer mix a paint from a colour and three numbers, and see it on cars of different shapes. Also shows the line of code that
/// defines the paint, to be copied into the definition of a car.
/// </summary>
public sealed class PaintShop : Component
{
    readonly TriggerNodeGraph _graph = new();
    readonly List<(SceneObject Part, TransformSnapshot AsDrawn)> _attachments = [];
    readonly HashSet<string> _pictures = [];
    OutputTriggerNode<UnitMaterial>? _painter;
    UnitMaterialComponent? _paintedBodies;
    Action? _updateControls;
    int _carIndex;

    /// <summary>The cars on which the developer can try out paints, one of each shape. The initial paint is that of the first car.</summary>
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

    /// <summary>Resets the colour, shininess, glossiness and midtone boost of the paint to their initial values.</summary>
    public required Button Clear { get; init; }

    /// <summary>How far the car's front attachment, such as a bumper, is moved forward from its usual position.</summary>
    public required SliderWithInputField AttachmentOffset { get; init; }
    public required SliderWithInputField AttachmentSize { get; init; }

    public required Label Line { get; init; }
    public required Button Copy { get; init; }

    protected override void OnCreated()
    {
        var (mixer, first) = (new PaintMixer(_graph), Cars[0].BodyMaterial);
        var color = new InputTriggerNode<Color>(_graph, first.Color);
        mixer.Color.Connect(color);
        ColorPicker.OnColorChanged.AddListener(chosen => color.Value = chosen);
        _updateControls = () => ColorPicker.SetColor(color.Value);
        Connect(Shininess, first.Shininess, mixer.Shininess);
        Connect(Glossiness, first.Glossiness, mixer.Glossiness);
        Connect(MidtoneBoost, first.MidtoneBoost, mixer.MidtoneBoost);
        _painter = new(_graph, UnitMaterial.Plain, Paint) { StampChangeAction = StampChangeAction.DoNotPropagate };
        _painter.Input.Connect(mixer);
        _updateControls();
        Clear.Clicked += () =>
        {
            _graph.ClearAndInvalidateAll();
            _graph.UpdateAllNodes();
            _updateControls();
        };

        Previous.Clicked += () => Choose(_carIndex + Cars.Count - 1);
        Next.Clicked += () => Choose(_carIndex + 1);
        foreach (var slider in (SliderWithInputField[])[AttachmentOffset, AttachmentSize]) slider.OnValueChanged.AddListener(_ => PlaceAttachments());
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
        _updateControls += () => number.Control.SetValue(source.Value);
    }

    void Paint(UnitMaterial material)
    {
        if (_paintedBodies != null) _paintedBodies.UnitMaterial = material;
        Line.Text = string.Create(CultureInfo.InvariantCulture, $"body: new(Color.FromRgb(0x{ColorHelper.ColorToHex(material.Color)}), "
            + $"{material.Shininess}f, {material.Glossiness}f, {material.MidtoneBoost}f),");
    }

    void Choose(int car)
    {
        _carIndex = car % Cars.Count;
        CarName.Text = Cars[_carIndex].DisplayName;
        FromTheSide.DestroyChildren();
        FromAbove.DestroyChildren();
        _attachments.Clear();
        StopRoutines();
        StartRoutine(Show(Cars[_carIndex]));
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
        _paintedBodies = FromTheSide.Add(new UnitMaterialComponent { TargetImages = [.. views.Select(static view => view.Images.NewBody)] });
        _painter!.InvalidateAndUpdate();
        PlaceAttachments();
    }

    void PlaceAttachments()
    {
        var offset = new CarPartOffset
        {
            Scale = new(AttachmentSize.Value),
            InSlot = new(AttachmentOffset.Value, 0),
            OnTrack = new(0, -AttachmentOffset.Value),
        };
        foreach (var (part, asDrawn) in _attachments) asDrawn.ApplyTo(part);
        if (_attachments is not [var fromTheSide, var fromAbove]) return;
        offset.ApplyInSlot(fromTheSide.Part);
        offset.ApplyOnTrack(fromAbove.Part);
    }
}
