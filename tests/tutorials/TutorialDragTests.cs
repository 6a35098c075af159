/*
 * Plays one drag step at a time, moves the pointer from the first unit to a goal and checks what
 * the drop did. Each case combines the target that the step asks for with the place where the unit
 * is released, and some cases disturb the drag just before the release. The result is read from
 * two sides: the signals of the tutorial's drag helper, collected in Log, and the units left on
 * the board.
 */
using System.Numerics;

namespace Tests;

/// <summary>
/// Tests drags that a tutorial asks for. The board has two equal units, which can always merge, and a different unit between them.
/// </summary>
public class TutorialDragTests : TutorialTest
{
    static readonly int[] Levels = [1, 2, 1];

    static SceneObject Road(int side) => ((AEarningArea)Mode.EarningArea).InteractableZones[side].Object;

    /// <summary>
    /// Shows the first three places: "out" for a unit that is earning, its level for another unit,
    /// "-" for no unit. Merging the first unit into the last turns "1 2 1" into "- 2 2".
    /// </summary>
    static string Board => string.Join(' ', Slots.Take(Levels.Length).Select(slot =>
        slot.Content.OrNull() is SlotUnitController unit ? unit.IsEarning ? "out" : $"{unit.Level}" : "-"));

    /// <summary>
    /// Places count from 0, so "place 1" is the middle one with the level 2 unit. Dropping there
    /// swaps the units if it is the target; otherwise the unit returns. The equal unit on "place 2"
    /// accepts the drop even if the target is elsewhere.
    /// </summary>
    [Theory]
    [InlineData("road", "left side", "held right", "out 2 1")]
    [InlineData("road", "right side", "held right", "out 2 1")]
    [InlineData("road", "place 1", "held wrong", "1 2 1")]
    [InlineData("road", "place 2", "held right", "- 2 2")]
    [InlineData("road", "nowhere", "held wrong", "1 2 1")]
    [InlineData("road", "left side, as a window opens", "held wrong", "1 2 1")]
    [InlineData("road", "left side, as the step ends", "held wrong", "1 2 1")]
    [InlineData("place 2", "place 2", "held right", "- 2 2")]
    [InlineData("place 2", "place 1", "held wrong", "1 2 1")]
    [InlineData("place 1", "place 1", "held right", "2 1 1")]
    [InlineData("place 1", "place 2", "held right", "- 2 2")]
    public void In_a_tutorial_a_unit_can_be_dropped_only_on_the_target_or_on_an_equal_unit(string target, string end, string signals, string board)
    {
        Start();
        for (int i = 0; i < Levels.Length; i++) Mode.SlotContentManager.AddUnitToSlot(Levels[i], Slots[i]);
        // The skip condition below captures this variable, so setting it later ends the step in
        // the middle of the drag.
        bool isNeedless = false;
        Play(new UnitorTutorialStep
        {
            StepType = TutorialStepType.Drag,
            DragFrom = new SlotReference(),
            DragTo = target == "road" ? new EarningAreaReference() : new SlotReference { SlotIndex = target[^1] - '0' },
            SkipStepIfAnyTrue = [new When(() => isNeedless)],
            BlockRaycasts = false,
        });
        Frame(3);
        var helper = Tutorial.Object.GetInChildren<TutorialDragHelper>()!;
        helper.OnDragStart.AddListener(() => Log.Add("held"));
        helper.OnDragSuccess.AddListener(() => Log.Add("right"));
        helper.OnDragFailed.AddListener(() => Log.Add("wrong"));

        // The part before the comma names the goal; the rest only names the disturbance. "nowhere"
        // releases the unit where it was picked up.
        Vector2 start = MiddleOf(Slots[0].Object), goal = end.Split(',')[0] switch
        {
            "left side" => MiddleOf(Road(0)),
            "right side" => MiddleOf(Road(1)),
            "nowhere" => start,
            var slotName => MiddleOf(Slots[slotName[^1] - '0'].Object),
        };
        foreach (var point in (Vector2[])[start, Vector2.Lerp(start, goal, 0.5f), goal])
        {
            Pointer.Feed(point, isDown: true);
            Frame();
        }
        if (end.Contains("window")) UnitorGame.WindowMgr!.OpenWindowOnRoot(ClaimCurrencyWindow.Definition);
        isNeedless = end.Contains("ends");
        // This frame lets the window or the ended step take effect while the unit is still held.
        Frame();
        Pointer.Feed(goal, isDown: false);
        Frame(3);
        Assert.Equal((signals, board), (TakeLog(), Board));
        // After a wrong drop the step goes on, so that the player can try again, unless the step
        // itself has ended. A right drop completes the tutorial.
        Assert.Equal(signals.Contains("wrong") && !isNeedless, Tutorials.IsTutorialActive);
    }
}
