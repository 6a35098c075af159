namespace Framework;

/// <summary>Lets the player choose a colour: its hue on a bar, the rest on a field.</summary>
public sealed class ColorPicker : Component
{
    HueColor _color;

    public required Draggable HuePicker { get; init; }

    /// <summary>More colour to the right, more light upwards.</summary>
    public required Draggable SaturationBrightnessPicker { get; init; }

    /// <summary>The ground of that field, which shows the pure hue.</summary>
    public required Graphic Background { get; init; }

    /// <summary>Shows the colour, and has the first one.</summary>
    public required Graphic ColorIndicator { get; init; }

    /// <summary>The player has chosen a colour.</summary>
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
