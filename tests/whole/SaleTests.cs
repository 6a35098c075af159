/*
 * Drags the best unit to the bin twice and answers the question first with "Keep", then with
 * "Sell". The unit must outlast the first answer, and the second must empty the place and bring
 * coins.
 */
namespace Tests;

public class SaleTests : WholeGameTest
{
    /// <param name="ahead">Of the best that the save knows.</param>
    [Theory, InlineData(0), InlineData(1)]
    public void The_best_unit_is_sold_only_after_a_yes(int ahead)
    {
        Start();
        // With ahead at 1 the unit is better than any the save knows, and must be asked about as
        // well.
        int best = Mode.Economy.CurrentLastUnitLevelDiscovered + ahead;
        Mode.SlotContentManager.RemoveContentFromSlot(Places[0]);
        Mode.SlotContentManager.AddUnitToSlot(best, Places[0]);
        Advance(1);
        double coins = Coins;
        foreach (string answer in new[] { "Keep", "Sell" })
        {
            // In the second round this proves that "Keep" left the unit in its place.
            Assert.IsType<SlotUnitController>(Places[0].Content);
            Drag(Places[0].Object, SceneObject.First<TrashBin>()!.Object);
            Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 1);
            var buttons = new List<Button>();
            UnitorGame.WindowMgr!.OpenedWindows[0].RootSceneObject.GetAllDown(buttons);
            Advance(0.5);
            Tap(buttons.Single(button => button.GetDown<Label>()!.Text == answer));
            Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        }
        Assert.Null(Places[0].Content);
        Assert.True(Coins > coins);
    }
}
