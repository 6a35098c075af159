/*
 * Makes the button that opens the leaderboards window and wraps it as a feature entry, tied to the
 * main game mode's unlocking and a LeaderboardsCondition.
 */
namespace Content;

public static class LeadersButton
{
    public static HideUntilUnitDiscovered Entry()
    {
        var button = Ui.MainButton("Leaders", 0, 0, Buttons.Shop, Sprites.Podium, 65.3f, out _, "leaders");
        button.Object.Add(new OpenWindowButton { WindowDefinition = LeaderboardsWindow.Definition, Context = new LeaderboardsContext() });
        return FlyoutTemplates.Feature(FeatureIDs.Leaderboards, UnlockType.UnlockByMainGameMode, button, new LeaderboardsCondition());
    }
}
