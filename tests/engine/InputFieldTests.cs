/*
 * Tests typing, selecting and clicking in an input field by feeding pointer and key events. The
 * constructor builds a screen with a field, its label, placeholder, caret and marking, and runs a
 * frame before the test begins. Click and Type feed events and then run enough frames for them to
 * take effect, so a test can check the field directly afterwards. Keys only reach the field after
 * a click has started the typing.
 */
namespace Tests;

public class InputFieldTests : GameTest
{
    readonly Label _label = new(), _placeholder = new() { Text = "Name" };
    readonly Image _caret = new(), _marking = new();
    readonly InputField _field;

    public InputFieldTests()
    {
        _field = new InputField { Label = _label, Placeholder = _placeholder, Caret = _caret, Marking = _marking, CharacterLimit = 5 };
        Scenes.Active.Add(new SceneObject("screen", Rect.Fill())
        {
            new Canvas(), new UiRaycaster(),
            new SceneObject("field", Rect.At(default, 0, 0, 300, 60))
            {
                new PointerArea(), _field,
                new SceneObject("label", Rect.Fill()) { _label }, new SceneObject("placeholder", Rect.Fill()) { _placeholder },
                new SceneObject("caret", Rect.Centre(3, 40)) { _caret }, new SceneObject("marking", Rect.Centre(3, 40)) { _marking },
            },
        });
        Frame();
    }

    void Click(float x, float y = 30)
    {
        Pointer.Feed(new(x, y), true);
        Pointer.Feed(new(x, y), false);
        Frame(2);
    }

    /// <summary>
    /// Types these characters. Some stand for keys: &lt; Left, &gt; Right, [ Home, ] End, - Backspace, * Delete, ! Enter.
    /// </summary>
    void Type(string keys)
    {
        foreach (char key in keys)
        {
            // The position of the character in this string selects the key in the array below, so
            // both must keep the same order.
            int special = "<>[]-*!".IndexOf(key);
            if (special < 0) Keys.Feed(key);
            else
            {
                var named = new[] { Key.Left, Key.Right, Key.Home, Key.End, Key.Backspace, Key.Delete, Key.Enter }[special];
                Keys.Feed(named, true);
                Keys.Feed(named, false);
            }
        }
        // A key that is pressed and released at once needs one frame for each of the two changes,
        // hence two frames for each character.
        Frame(2 * keys.Length);
    }

    [Theory]
    [InlineData("Ann", "Ann")]
    [InlineData("Ann-a", "Ana")]
    [InlineData("Ann<<xy", "Axynn")]
    [InlineData("Annabella", "Annab")] // the input field accepts at most five characters
    [InlineData("abc[*]-", "b")]
    [InlineData("[-ab>>>*c", "abc")] // Backspace (-) at the start of the text, and Right (>) and Delete (*) at its end, have no effect
    [InlineData("a7_b", "a b")] // Validate removes digits and replaces underscores
    [InlineData("ab!c", "ab")]
    public void Letters_and_editing_keys_change_the_text_of_a_clicked_input_field(string keys, string text)
    {
        // The character '\0' makes the field drop what was typed.
        _field.Validate = (_, _, character) => char.IsDigit(character) ? '\0' : character == '_' ? ' ' : character;
        // If the field took this key, the expected texts would begin with "x".
        Type("x"); // ignored, because the input field was not clicked yet
        Click(100);
        Type(keys);
        Assert.Equal((text, text, false), (_field.Text, _label.Text, _placeholder.Enabled));
    }

    /// <summary>
    /// The first click selects the whole text, and a second one at the right edge puts the caret at
    /// its end. Backspace removes the selected text as a whole, whereas Left and Right move the
    /// caret to the start or end of it. Only Enter adds the text to the log.
    /// </summary>
    [Theory]
    [InlineData(1, "Zed!", "Zed")]
    [InlineData(1, "-Z", "Z")]
    [InlineData(1, "<Z", "ZAnn")]
    [InlineData(1, ">Z", "AnnZ")]
    [InlineData(2, "Z", "AnnZ")]
    public void Typing_replaces_the_selected_text_unless_a_click_or_arrow_key_has_deselected_it(int clicks, string keys, string text)
    {
        _field.Text = "Ann";
        _field.Submitted += () => Log.Add(_field.Text);
        for (int i = 0; i < clicks; i++) Click(299);
        Assert.Equal(clicks == 1, _marking.Enabled);
        Type(keys);
        Assert.Equal((text, false, keys.Contains('!') ? text : ""), (_field.Text, _marking.Enabled, TakeLog()));
    }

    [Fact]
    public void The_caret_moves_to_the_click_and_blinks_until_a_click_outside_of_the_field()
    {
        _field.Text = "WWi WW";
        // The limit of five characters also cuts off text that is set by code.
        Assert.Equal("WWi W", _field.Text);
        Click(299);
        // The first click only selects the text. This one places the caret, whose position is
        // needed for the comparison.
        Click(299);
        float end = _caret.Object.Position.X;
        Type("-");
        Assert.True(_caret.Enabled && _caret.Object.Position.X < end);
        Frame(4);
        Assert.False(_caret.Enabled);
        Click(1); // inside the input field, so typing continues
        Type("a");
        // The letter appears at the start without replacing the text, so a click during typing
        // moves the caret and selects nothing.
        Assert.Equal("aWWi ", _field.Text);
        Click(150, y: 500);
        Type("b");
        Assert.Equal(("aWWi ", false, false), (_field.Text, _field.IsTyping, _caret.Enabled));
    }
}
