using System.Numerics;

namespace Tests;

/// <summary>Tests the drag assistance, which moves a dropped unit to an equal unit or to the road although the drop missed it.</summary>
public class AssistTests : BoardTest
{
    /// <param name="angle">The largest angle, in degrees, by which a drag may miss its target and still be corrected; 0 for no
    /// correction.</param>
    [Theory]
    [InlineData("1 . . 1", 1, 90, ". . . 2")] // the drag leads towards an equal unit
    [InlineData("1 . . 1", 1, 15, ". 1 . 1")]
    [InlineData("1 . . 1", 1, 0, ". 1 . 1")]
    [InlineData("1 2 . .", 1, 90, "1* 2 . .")] // the drag leads towards the road, so the unit is moved there (1*)
    [InlineData("1 2 . .", 1, 15, "2 1 . .")]
    [InlineData("1 2* 3* .", 3, 90, "1 2* 3* .")] // the drag leads towards the road, which is full
    public void A_unit_that_is_dragged_towards_an_equal_unit_or_the_road_gets_there_even_if_the_direction_is_slightly_off(
        string board, int target, int angle, string boardAfter)
    {
        SetAssistance(angle);
        Scenes.Active.Add(HintMessages.Manager());
        Board = board;
        Drag(Slots[0].Object, Slots[target].Object);
        Assert.Equal(boardAfter, Board);
    }

    [Theory]
    [InlineData("1 2* 3* .", 1)]
    [InlineData("1* 2* 3 .", 0)] // no message that the road is full, because the dragged unit (1*) is already there
    public void Dropping_a_unit_on_the_full_road_shows_a_message_unless_the_unit_is_already_there(string board, int messages)
    {
        SetAssistance(0);
        Scenes.Active.Add(HintMessages.Manager());
        Board = board;
        Drag(Slots[0].Object, ((AEarningArea)Mode.EarningArea).InteractableZones[0].Object);
        Assert.Equal((board, messages), (Board, SceneObject.FindAll<HintMessageController>().Count()));
    }

    [Fact]
    public void An_invalid_remote_angle_for_correcting_inaccurate_drags_is_logged_once_even_if_the_correction_is_off()
    {
        SetRemotely("merge_tolerance_angle", "\"wide\"");
        Board = "1 . . 1";
        Drag(Slots[0].Object, Slots[1].Object);
        Assert.Equal(". 1 . 1", Board);
        Assert.Single(GameLog.LastLines, line => line.Contains("merge_tolerance_angle"));
    }

    [Theory]
    [InlineData(0.1, ". 2 . .")]
    [InlineData(0.3, "1 1 . .")]
    public void A_unit_dropped_just_after_the_pointer_has_left_an_equal_unit_still_merges(double seconds, string boardAfter)
    {
        SetAssistance(0);
        Board = "1 1 . .";
        Vector2 twin = MiddleOf(Slots[1].Object), beside = twin + new Vector2(0, 180);
        foreach (var point in (Vector2[])[MiddleOf(Slots[0].Object), twin, beside])
        {
            Pointer.Feed(point, isDown: true);
            Advance(0.02);
        }
        Advance(seconds);
        Pointer.Feed(beside, isDown: false);
        Advance(0.02);
        Assert.Equal(boardAfter, Board);
    }

    void SetAssistance(int angle)
    {
        string isOn = angle > 0 ? "true" : "false";
        WriteRemoteValues($$"""
            {
                "allow_merge_tolerance_assist": {{isOn}},
                "allow_send_to_earn_tolerance_assist": {{isOn}},
                "merge_tolerance_angle": {{angle}}
            }
            """);
        RemoteConfigFetcher.Fetch();
        Frame(10);
    }
}
