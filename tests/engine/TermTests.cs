/*
 * Checks how Terms finds translations and fills in parameters, and how Localize and TermParameters
 * keep the text of a label up to date. The tests use the languages English, Pirate and Sailor and
 * a few test keys.
 */
namespace Tests;

public class TermTests : GameTest
{
    const string Hint = "Two cars of a kind make a better one.";

    [Fact]
    public void A_text_without_a_translation_is_shown_in_English_and_an_unknown_text_key_is_shown_as_it_is()
    {
        // Intersect drops other languages but keeps the order of the first list, so this checks
        // that the three exist and in which order.
        Assert.Equal(["English", "Pirate", "Sailor"], Terms.Languages.Intersect(["English", "Pirate", "Sailor"]));
        Assert.Equal(Hint, Terms.Translate("hint.merge"));
        Assert.Equal("captain", Terms.Translate("test.captain", "Sailor"));
        // Sailor has no text for this key, so the English one is returned, without a report.
        Assert.Equal(Hint, Terms.Translate("hint.merge", "Sailor"));
        Assert.Equal("hint.merg", Terms.Translate("hint.merg"));
        ExpectFault("hint.merg");
    }

    [Theory]
    [InlineData("{[A]} and {[B]}", "one and {[B]}")] // {[B]} stays, because parameter B has no value
    [InlineData("{[A]}{[A]}", "oneone")]
    [InlineData("{[C]}", "Two cars of a kind make a better one.")]
    [InlineData("{A} {[A", "{A} {[A")]
    public void Parameters_in_a_text_are_replaced_by_their_values_and_unknown_ones_stay(string text, string expected) =>
        Assert.Equal(expected, Terms.Fill(text, name => name switch { "A" => "one", "C" => "hint.merge", _ => null }, translates: true));

    [Fact]
    public void The_text_of_a_label_changes_with_the_language()
    {
        Terms.Language = "Sailor";
        var label = new Label();
        Scenes.Active.Add(new SceneObject("text") { label, new Localize { Term = "test.captain" } });
        Assert.Equal("captain", label.Text);

        // The handler logs the text of the label, so the label must already have its new text when
        // the handler runs.
        Terms.LanguageChanged += () => Log.Add(label.Text);
        Terms.Language = "Pirate";
        Assert.Equal("cap'n", TakeLog());
    }

    [Fact]
    public void A_component_can_fill_in_the_parameters_of_a_translated_label_until_the_component_is_disabled()
    {
        Terms.Language = "Sailor";
        var (label, text, values) = (new Label(), new Localize { Term = "test.greeting" }, new TermParameters());
        Scenes.Active.Add(new SceneObject("text") { label, text, values });
        values.Set("NAME", "test.captain", translates: true);
        // Setting a value updates the label at once. COUNT has no value yet, so its placeholder
        // stays.
        Assert.Equal("Ahoy captain, {[COUNT]} knots!", label.Text);

        values.Enabled = false;
        text.Refresh();
        Assert.Equal("Ahoy {[NAME]}, {[COUNT]} knots!", label.Text);

        // Once the Localize component is disabled, neither a new parameter nor another language
        // may overwrite the text of the label.
        text.Enabled = false;
        label.Text = "as it is";
        values.Set("COUNT", "7");
        Terms.Language = "Pirate";
        Assert.Equal("as it is", label.Text);
    }
}
