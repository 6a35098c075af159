using System.Numerics;

namespace Content;

/// <summary>Creates sliders for the developers' gallery.</summary>
static class Controls
{
    /// <param name="rect">The position and size of the slider's bar.</param>
    public static Slider Slider(string name, Rect rect, float from, float to)
    {
        var thumb = Thumb(Anchor.Left);
        return new SceneObject(name, rect)
        {
            Ui.Picture("Track", Rect.Fill(), Sprites.BarTrack), thumb,
        }.Add(new Slider { Thumb = thumb, MinValue = from, MaxValue = to });
    }

    /// <summary>Creates a slider with a text field for its number on the right.</summary>
    public static SliderWithInputField Number(string name, Rect rect, float from, float to, float value)
    {
        const float field = 96, gap = 22;
        var slider = Slider("Slider", Rect.Fill(0, 12, field + gap, 12), from, to);
        slider.Value = value;
        var input = Ui.Field("Field", Rect.At(Anchor.Right, 0, 0, field, 46), new TextStyle(22).OnCream);
        return new SceneObject(name, rect) { slider, input }.Add(new SliderWithInputField { Slider = slider, InputField = input });
    }

    /// <param name="position">The position of the draggable knob on its parent, as fractions of the parent's width and height.</param>
    public static SceneObject Thumb(Vector2 position) =>
        Ui.Decoration("Thumb", new(position, position, Anchor.Centre, default, new(40, 42)), Sprites.SwitchKnob).Object;
}
