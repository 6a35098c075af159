/*
 * Checks which term a text shows before a mode starts, in the main mode and in a skin that
 * overrides the term.
 */
namespace Tests;

public class GameModeTermTests : ModeTest
{
    [Theory]
    [InlineData(false, "hint.merge hint.merge hint.bin")]
    [InlineData(true, "hint.merge hint.merge hint.merge")]
    public void A_skin_can_replace_a_text_unless_the_text_depends_on_the_main_game_mode(bool switchedByMainMode, string terms)
    {
        var term = new GameModeTerm { DefaultTerm = "hint.merge", SwitchByMainGameMode = switchedByMainMode };
        Mine.GemsLook.Value.TermOverrides[term] = "hint.bin";
        GameModeTermSelector text = term;
        var shown = new Localize { Term = "hint.road" };
        Screen.Add(new SceneObject("text") { new Label(), shown, new GameModeLocalizeTermSwitcher { TermID = text } });
        // Adding the switcher does not change the text yet; the first mode that starts does. With
        // SwitchByMainGameMode, the skin's override is ignored.
        Assert.Equal("hint.road", shown.Term);
        Log.Add(text.Term);
        Play(Skins.Cars);
        Log.Add(shown.Term);
        Play(Mine.GemsLook);
        Log.Add(shown.Term);
        Assert.Equal(terms, TakeLog());
    }
}
