/*
 * Checks the short messages that HintMessagesManager shows for a touched object, and how their
 * objects are reused. The constructor adds the manager and a touched object to the game that the
 * base constructor has already started. Each test then calls Play, causes messages with Refuse or
 * the merge button, lets frames pass and inspects the active controllers through Seen.
 */
using System.Numerics;

namespace Tests;

public class HintMessageTests : ModeTest
{
    readonly SceneObject _touched;

    public HintMessageTests()
    {
        Scenes.Active.Add(HintMessages.Manager());
        Screen.Add(_touched = new SceneObject("touched", Rect.Centre(0, 0, 300, 200)));
        Screen.Get<Canvas>()!.SortingLayer = 3;
    }

    static List<HintMessageController> Seen => SceneObject.FindAll<HintMessageController>();

    void Refuse() => HintMessagesManager.SpawnMessage(HintMessagesManager.TrackIsFullTerm, HintMessagesManager.ColorNegative, _touched);

    [Fact]
    public void Each_hint_message_plays_a_sound_and_drifts_horizontally_to_the_middle()
    {
        Play(Skins.Cars);
        Sound.Played += playback => Log.Add(playback.Clip.Name);
        Refuse();
        Refuse();
        string sound = Skins.Cars.Value.SoundModel.InsufficientFunds!.Name;
        Assert.Equal($"{sound} {sound}", TakeLog());
        Assert.Equal(2, Seen.Count);
        var message = Seen[0];
        Assert.Equal((300, 200, 3), (message.Object.Position.X, message.Object.Position.Y, message.Get<Canvas>()!.SortingLayer));
        var label = message.GetInChildren<Label>()!;
        Assert.Equal(("The road is full", HintMessagesManager.ColorNegative), (label.Text, label.Color));
        // After 0.15 seconds X must have moved from 300 to between 150 and 200, while Y stays at
        // 200.
        Frame(3, 0.05f);
        Assert.InRange(message.Object.Position.X, 150, 200);
        Assert.Equal(200, message.Object.Position.Y);
        Frame(34, 0.05f);
        Assert.Empty(Seen);
    }

    /// <summary>A player who clicks again and again should see one readable text, not a pile of them.</summary>
    [Fact]
    public void A_new_hint_message_soon_covers_the_previous_one()
    {
        Play(Skins.Cars);
        Refuse();
        Frame(12, 1 / 60f);
        Refuse();
        // The messages are now 0.6 and 0.4 seconds old, and both must still exist for the two
        // indexes below.
        Frame(24, 1 / 60f);
        var pills = Seen.Select(message => MiddleOf(message.Object.Child(0))).ToArray();
        Assert.InRange(Vector2.Distance(pills[0], pills[1]), 0, 8);
    }

    [Fact]
    public void The_merge_button_shows_a_message_if_there_is_nothing_to_merge()
    {
        Play(Skins.Cars);
        Tap(Find<MergeButtonController>());
        Assert.Equal("Nothing to merge", Seen.Single().GetInChildren<Label>()!.Text);
    }

    [Fact]
    public void A_new_hint_message_reuses_the_object_of_an_old_one()
    {
        for (int i = 0; i < 20; i++)
        {
            Refuse();
            Frame(19);
        }
        // Inactive objects count here too, so 20 refusals may leave just one object in total.
        Assert.Single(SceneObject.FindAll<HintMessageController>(inactive: true));
        Refuse();
        // A reused message must start from the touched object again, not from where its last drift
        // ended.
        Assert.Equal(300, Seen[0].Object.Position.X);
    }
}
