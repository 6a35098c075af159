using System.Numerics;

namespace Tests;

/// <summary>What is done for players who let go beside the place that they meant.</summary>
public class AssistTests : BoardTest
{
    /// <param name="angle">How far a drop may miss its direction. At 0 nobody helps.</param>
    [Theory]
    [InlineData("1 . . 1", 1, 90, ". . . 2")] // a twin lies ahead
    [InlineData("1 . . 1", 1, 15, ". 1 . 1")]
    [InlineData("1 . . 1", 1, 0, ". 1 . 1")]
    [InlineData("1 2 . .", 1, 90, "1* 2 . .")] // so does the road
    [InlineData("1 2 . .", 1, 15, "2 1 . .")]
    [InlineData("1 2* 3* .", 3, 90, "1 2* 3* .")] // which is full
    public void A_drop_can_count_for_what_lies_ahead(string board, int target, int angle, string then)
    {
        Help(angle);
        Scenes.Active.Add(HintMessages.Manager());
        Board = board;
        Drag(Slots[0].Object, Slots[target].Object);
        Assert.Equal(then, Board);
    }

    [Theory]
    [InlineData("1 2* 3* .", 1)]
    [InlineData("1* 2* 3 .", 0)] // it is out already
    public void A_full_road_says_so_to_those_that_are_not_on_it(string board, int messages)
    {
        Help(0);
        Scenes.Active.Add(HintMessages.Manager());
        Board = board;
        Drag(Slots[0].Object, ((AEarningArea)Mode.EarningArea).InteractableZones[0].Object);
        Assert.Equal((board, messages), (Board, SceneObject.FindAll<HintMessageController>().Count()));
    }

    [Fact]
    public void An_angle_that_makes_no_sense_is_told_of_though_nobody_is_helped()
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
    public void Who_has_just_slipped_off_a_twin_merges_with_it(double seconds, string then)
    {
        Help(0);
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
        Assert.Equal(then, Board);
    }

    void Help(int angle)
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
