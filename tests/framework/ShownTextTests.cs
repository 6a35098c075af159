/*
 * Checks the text and colour that a label shows when translations, parameters, variables or the
 * language change. Components that share one label are put into a SceneObject, and adding it to
 * Scenes.Active lets them start; afterwards the tests change an input and read the label, mostly
 * without waiting for a frame. The terms used have a "Sailor" and, in part, a "Pirate" wording, so
 * switching Terms.Language shows whether a component listens for the change. The remaining tests
 * call the translation types and RichTextBuilder directly.
 */
namespace Tests;

public class ShownTextTests : GameTest
{
    readonly Label _label = new();

    /// <summary>
    /// Terms.Language is static and some tests leave it changed, so it is set again here; xUnit
    /// creates a new instance for each test case.
    /// </summary>
    public ShownTextTests() => Terms.Language = "Sailor";

    /// <summary>
    /// Only the position of a placeholder counts: the first one gets "captain" even if it is called
    /// [2] or [x]. A third placeholder without a translation becomes empty, and a second
    /// translation without a placeholder is dropped.
    /// </summary>
    [Theory]
    [InlineData("{[1]}: {[2]}", "captain: <color=#FF0000>Ann</color>")]
    [InlineData("{[x]} and {[1]} and {[2]}", "captain and <color=#FF0000>Ann</color> and ")]
    [InlineData("only {[2]}", "only captain")]
    public void Placeholders_in_a_format_are_filled_in_order_whatever_their_names_are(string format, string shown)
    {
        var text = new FormatTranslations { Text = _label, Format = format };
        Scenes.Active.Add(new SceneObject("text") { _label, text });
        // The plain string converts to a translation that looks up a term, whereas "Ann" is
        // literal text. Its colour becomes a tag around that part only.
        text.SetTranslations("test.captain", new("Ann", IsTerm: false) { TextColor = new(1, 0, 0) });
        Assert.Equal(shown, _label.Text);
        Terms.Language = "Pirate";
        Assert.Equal(shown.Replace("captain", "cap'n"), _label.Text);
        // A destroyed component must stop listening: the label keeps "cap'n" although the language
        // returns to "Sailor".
        text.DestroyNow();
        Terms.Language = "Sailor";
        Assert.Contains("cap'n", _label.Text);
    }

    [Fact]
    public void A_translation_fills_in_its_parameters_and_keeps_unknown_placeholders()
    {
        // The parameter value is itself a term and is translated to "captain". COUNT has no entry,
        // so its placeholder stays readable in the result.
        var known = new Dictionary<string, UniversalTranslation> { ["NAME"] = "test.captain" };
        var greeting = new UniversalTranslation("test.greeting") { LocalizeParams = known };
        Assert.Equal("Ahoy captain, {[COUNT]} knots!", greeting.ToString());
        var values = new Dictionary<string, string> { ["NAME"] = "test.captain", ["COUNT"] = "7" };
        Assert.Equal("Ahoy captain, 7 knots!", new TermSelector("test.greeting").WithLocalizedParameters(values));
    }

    [Fact]
    public void A_visible_translated_text_is_updated_when_its_variables_change()
    {
        var speed = new FloatVariable { Value = 7.25f };
        var parent = new ParentViewBehaviour();
        Scenes.Active.Add(new SceneObject("text")
        {
            parent, _label, new Localize { Term = "test.greeting" },
            new VariableDisplayLocalizationParamsManager { ParamValues = [new("COUNT", speed, "0.0")] },
        });
        // The variable is followed only between OnShowView and OnHideView. The value 9 set while
        // hidden appears at the next OnShowView, without another change of the variable.
        parent.OnShowView();
        speed.Value = 8;
        Assert.Equal("Ahoy {[NAME]}, 8.0 knots!", _label.Text);
        parent.OnHideView();
        speed.Value = 9;
        Assert.Contains("8.0", _label.Text);
        parent.OnShowView();
        Assert.Contains("9.0", _label.Text);
    }

    [Fact]
    public void A_label_shows_the_colour_of_its_translation_or_its_own_colour_if_the_translation_has_none()
    {
        var text = new UniversalTranslationBehaviour { Text = _label };
        var parameters = new TermParameters();
        parameters.Set("COUNT", "7");
        Scenes.Active.Add(new SceneObject("text") { _label, text, parameters });
        // Set before the first translation, so black is the label's own colour, which must return
        // after the red translation is replaced by one without a colour.
        _label.Color = Color.Black;
        var greeting = new UniversalTranslationPreset { Term = "test.greeting", TextColor = new(1, 0, 0) };
        text.SetTranslation(greeting.GetUniversalTranslation());
        // NAME comes from this dictionary and COUNT from the TermParameters component on the same
        // object; both are combined in one text.
        text.SetParams(new Dictionary<string, UniversalTranslation> { ["NAME"] = "test.captain" });
        Assert.Equal(("Ahoy captain, 7 knots!", new(1, 0, 0)), (_label.Text, _label.Color));
        text.SetTranslation("test.captain");
        Terms.Language = "Pirate";
        Assert.Equal(("cap'n", Color.Black), (_label.Text, _label.Color));
        text.SetTranslation(null);
        Terms.Language = "Sailor";
        Assert.Equal("", _label.Text);
    }

    [Fact]
    public void VariableDisplay_updates_a_number_between_a_prefix_and_a_suffix_while_enabled()
    {
        var speed = new FloatVariable { Value = 7.25f };
        var display = new VariableDisplay { TextField = _label, PropertyToDisplay = speed, Prefix = "at ", Suffix = " knots" };
        Scenes.Active.Add(new SceneObject("text") { _label, display });
        Assert.Equal("at 7.25 knots", _label.Text);
        speed.Value = 8;
        display.Enabled = false;
        speed.Value = 9;
        Assert.Equal("at 8.00 knots", _label.Text);
    }

    [Fact]
    public void RichTextBuilder_writes_tags_for_bold_text_colours_and_sprites()
    {
        var half = Color.Black with { A = 0.5f };
        // CachedBuilder is shared, so Reset drops earlier content before building, and Export with
        // clear leaves it empty for the next user.
        string text = RichTextBuilder.CachedBuilder.Reset().BeginBold().BeginColorRGBA(half).AddText("7").EndColor().EndBold()
            .AddTextSprite("icons/coin").AddTextColoredRGBSprite("icons/gem", half).Export(clear: true);
        // An alpha of 0.5 is written as 80 in hexadecimal, 128 of 255. The RGB variant for sprites
        // leaves the alpha out.
        Assert.Equal("<b><color=#00000080>7</color></b> <sprite name=\"icons/coin\"> <sprite name=\"icons/gem\" color=#000000>", text);
        Assert.Equal("", RichTextBuilder.CachedBuilder.Export(clear: false));
    }

    [Fact]
    public void A_coloured_translation_can_be_inserted_while_a_rich_text_is_being_built()
    {
        var name = new UniversalTranslation("Ann", IsTerm: false) { TextColor = Color.Black };
        // ToString runs when the shared builder already contains the opening bold tag, so writing
        // the colour tags must not reset or export that builder.
        Assert.Equal("<b><color=#000000>Ann</color></b>",
            RichTextBuilder.CachedBuilder.Reset().BeginBold().AddText(name.ToString()).EndBold().Export(clear: true));
    }

    [Fact]
    public void ColoredTermSelector_changes_only_the_colours_that_it_specifies()
    {
        var ink = _label.EffectColor;
        new ColoredTermSelector("test.captain") { Color = Color.Black }.UpdateColor(_label);
        Assert.Equal((Color.Black, ink), (_label.Color, _label.EffectColor));
    }
}
