/*
 * Loads the whole game until its log reports the end, and separately provokes the loader's failure
 * message.
 */
namespace Tests;

public class LoadingScreenTests() : GameTest(GameStart.Assembly)
{
    [Fact]
    public void The_whole_game_can_load_without_opening_a_window_on_the_desktop()
    {
        GameStart.Begin();
        Until(() => GameLog.LastLines.Any(line => line.Contains("loaded in")));
    }

    [Fact]
    public void The_loading_screen_shows_a_message_if_the_game_cannot_start()
    {
        var screen = Scenes.Active.Add(LoaderScene.Loader.Build().Last());
        Frame(2);
        // Sent by hand, so no load has to fail; the argument reappears as the quoted name in the
        // message.
        screen.Get<GameLoader>()!.SignalOnFailed.Dispatch("Data");
        var labels = new List<Label>();
        screen.GetComponentsWithChildren(labels);
        Assert.Contains(labels, label => label.Text == "The game cannot start: \"Data\" could not be loaded. Your progress is safe.");
    }
}
