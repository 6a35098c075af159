using Content.Modes;
using Game.Model.Modes;

namespace Tests;

public class GameModeTermTests : ModeTest
{
    [Theory]
    [InlineData(false, "hint.merge hint.merge hint.bin")]
    [InlineData(true, "hint.merge hint.merge hint.merge")]
    public void A_look_may_have_words_of_its_own(bool switchedByMainMode, string terms)
    {
        var term = new GameModeTerm { DefaultTerm = "hint.merge", SwitchByMainGameMode = switchedByMainMode };
        Skins.Night.Value.TermOverrides[term] = "hint.bin";
        GameModeTermSelector text = term;
        Log.Add(text.Term);
        Play(Skins.Cars);
        Log.Add(text.Term);
        Play(Skins.Night);
        Log.Add(text.Term);
        Assert.Equal(terms, Take());
    }
}
