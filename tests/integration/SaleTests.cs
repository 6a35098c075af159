/*
 * Drags a unit from the first slot to the bin twice, answering the confirmation window with Keep
 * and then with Sell; the unit must survive the first answer, and be gone and paid for after the
 * second.
 */
namespace Tests;

public class SaleTests : WholeGameTest
{
    /// <param name="ahead">0 to sell the best unit that the player has discovered, 1 to sell a unit of the next higher level.</param>
    [Theory, InlineData(0), InlineData(1)]
    public void The_best_unit_is_sold_only_after_confirmation(int ahead)
    {
        Start();
        int best = Mode.Economy.CurrentLastUnitLevelDiscovered + ahead;
        Mode.SlotContentManager.RemoveContentFromSlot(Slots[0]);
        Mode.SlotContentManager.AddUnitToSlot(best, Slots[0]);
        Advance(1);
        double coins = Coins;
        // The order matters: Keep has to leave the unit in its slot, because the second round
        // asserts that it is there and drags it again.
        foreach (string answer in new[] { "Keep", "Sell" })
        {
            Assert.IsType<SlotUnitController>(Slots[0].Content);
            Drag(Slots[0].Object, SceneObject.FindFirst<TrashBin>()!.Object);
            Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 1);
            var buttons = new List<Button>();
            UnitorGame.WindowMgr!.OpenedWindows[0].RootSceneObject.GetComponentsWithChildren(buttons);
            Advance(0.5);
            Tap(buttons.Single(button => button.GetInChildren<Label>()!.Text == answer));
            Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        }
        Assert.Null(Slots[0].Content);
        Assert.True(Coins > coins);
    }
}
