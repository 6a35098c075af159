/*
 * Tests two tools for choosing colours: the conversion between RGB and hue, saturation and
 * brightness, and a slider coupled with a text field. In the second test, text flows from the
 * field to the slider while typing goes on, and the slider's value is written back to the field
 * only when the field is disabled.
 */
namespace Tests;

public class ColorToolTests : GameTest
{
    [Theory]
    [InlineData(0xFF0000, 0, 1, 1)]
    [InlineData(0xFFFF00, 1 / 6f, 1, 1)]
    [InlineData(0x008000, 1 / 3f, 1, 0.502f)]
    [InlineData(0x80FFFF, 0.5f, 0.498f, 1)]
    [InlineData(0x0000FF, 2 / 3f, 1, 1)]
    [InlineData(0xFF0080, 0.9163f, 1, 1)]
    [InlineData(0x404040, 0, 0, 0.251f)]
    [InlineData(0, 0, 0, 0)]
    public void A_colour_is_converted_to_hue_saturation_and_brightness_and_back(uint rgb, float hue, float saturation, float brightness)
    {
        // Brightness is the largest channel and saturation is the spread of the channels divided
        // by it: 0x80FFFF has the smallest channel 128 / 255 = 0.502, so its saturation is 0.498.
        // Grey has no spread, so hue and saturation are 0. The way back must be exact.
        HueColor color = Color.FromRgb(rgb);
        Assert.Equal((hue, saturation, brightness), (color.Hue, color.Saturation, color.Brightness), Near);
        Assert.Equal<Rgba>(Color.FromRgb(rgb), (Color)color);

        static bool Near((float, float, float) a, (float, float, float) b) =>
            Math.Abs(a.Item1 - b.Item1) + Math.Abs(a.Item2 - b.Item2) + Math.Abs(a.Item3 - b.Item3) < 0.002f;
    }

    /// <summary>The slider ranges from 10 to 30 and starts at 20. The text is typed one character after another.</summary>
    [Theory]
    [InlineData("25", 25, "25.000")] // the first typed character, 2, must stay in the field although the slider's minimum is 10
    [InlineData("12.", 12, "12.000")]
    [InlineData("70", 30, "30.000")]
    [InlineData("-", 20, "20.000")]
    [InlineData("", 20, "20.000")]
    [InlineData("NaN", 20, "20.000")]
    public void A_number_typed_into_the_text_field_of_a_slider_moves_the_slider_within_its_range_but_other_text_does_not(
        string typed, float value, string finalText)
    {
        var thumb = new SceneObject("thumb");
        var slider = new Slider { Thumb = thumb, MinValue = 10, MaxValue = 30, Value = 20 };
        var (label, caret, marking) = (new Label(), new Image(), new Image());
        var field = new InputField { Label = label, Caret = caret, Marking = marking };
        var both = new SliderWithInputField { Slider = slider, InputField = field };
        Scenes.Active.Add(new SceneObject("row")
        {
            thumb, slider, new SceneObject("label") { label }, new SceneObject("caret") { caret }, new SceneObject("marking") { marking }, field, both,
        });
        field.Text = "";
        field.StartTyping();
        foreach (char letter in typed) field.Text += letter;
        // The thumb's anchor is the value's share of the range: 25 gives (25 - 10) / 20 = 0.75.
        // The typed text is still untouched, even if the slider was limited, as with 70.
        Assert.Equal((value, typed, (value - 10) / 20), (both.Value, field.Text, thumb.AnchorMin.X));
        field.Enabled = false;
        Assert.Equal(finalText, field.Text);
    }
}
