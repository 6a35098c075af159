namespace Framework;

/// <summary>Lets the player choose a colour, with a bar for the hue and a two-dimensional field for saturation and brightness.</summary>
public sealed class ColorPicker : Component
{
    HueColor _color;

    public required Draggable HuePicker { get; init; }

    /// <summary>The control for the saturation, which increases to the right, and the brightness, which increases upwards.</summary>
    public required Draggable SaturationBrightnessPicker { get; init; }

    /// <summary>The background of the field for saturation and brightness. It shows the chosen hue at full strength.</summary>
    public required Graphic Background { get; init; }

    /// <summary>Shows the chosen colour. Its colour at the start is the initial choice.</summary>
    public required Graphic ColorIndicator { get; init; }

    /// <summary>Dispatched when the player chooses a colour.</summary>
    public Signal<Color> OnColorChanged { get; } = new();

    protected override void OnCreated()
    {
        SetColor(ColorIndicator.Color);
        HuePicker.Dragged += point => Choose(_color with { Hue = point.X });
        SaturationBrightnessPicker.Dragged += point => Choose(_color with { Saturation = point.X, Brightness = point.Y });
    }

    public void SetColor(Color color)
    {
        Show(color);
        HuePicker.SetDragPoint(new(_color.Hue, 0));
        SaturationBrightnessPicker.SetDragPoint(new(_color.Saturation, _color.Brightness));
    }

    void Choose(HueColor color)
    {
        Show(color);
        OnColorChanged.Dispatch(color);
    }

    void Show(HueColor color)
    {
        _color = color;
        Background.Color = new HueColor(color.Hue, 1, 1);
        ColorIndicator.Color = color;
    }
}
