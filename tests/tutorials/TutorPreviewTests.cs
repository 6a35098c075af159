using System.Numerics;

namespace Tests;

public class TutorPreviewTests : GameTest
{
    /// <summary>
    /// x and y are the expected shift away from the target, toX and toY the expected direction. An
    /// arrow that points down sits 50 above its target and looks along -Y.
    /// </summary>
    [Theory]
    [InlineData(ArrowDirection.ToDown, 0, 50, 0, -1)]
    [InlineData(ArrowDirection.ToUp, 0, -50, 0, 1)]
    [InlineData(ArrowDirection.ToLeft, 50, 0, -1, 0)]
    [InlineData(ArrowDirection.ToRight, -50, 0, 1, 0)]
    public void A_tutorial_arrow_is_placed_next_to_its_target_and_points_at_it(ArrowDirection direction, float x, float y, float toX, float toY)
    {
        SceneObject target = new("target") { LocalPosition = new(300, 200, 0) }, sceneObject = new("arrow") { LocalPosition = new(310, 200, 0) };
        Scenes.Active.Add(target);
        Scenes.Active.Add(sceneObject);
        sceneObject.Add(new TutorialArrowController()).Initialize(target, Vector3.One, 50, direction);
        Assert.Same(target, sceneObject.Parent);
        // The arrow starts 10 to the right of the target and keeps that offset when it becomes its
        // child. For ToLeft the result is 10 + 50 = 60 across and 0 up.
        AssertNear(new(10 + x, y, 0), sceneObject.LocalPosition);
        // The arrow's own up axis is scaled before it is rotated, so a direction reached by
        // mirroring counts as much as one reached by turning.
        AssertNear(new(toX, toY, 0), Vector3.Transform(Vector3.UnitY * sceneObject.LocalScale, sceneObject.LocalRotation));
    }

    [Fact]
    public void A_tutorial_arrow_without_a_direction_is_hidden_and_does_not_move()
    {
        var sceneObject = new SceneObject("arrow") { LocalPosition = new(10, 20, 0) };
        Scenes.Active.Add(sceneObject);
        // With no direction, the target may be null.
        sceneObject.Add(new TutorialArrowController()).Initialize(null, Vector3.One, 50, ArrowDirection.None);
        Assert.Equal((false, new Vector3(10, 20, 0)), (sceneObject.Active, sceneObject.LocalPosition));
    }

    [Fact]
    public void Each_button_of_the_tutorial_preview_plays_the_tutors_animation_for_one_tutorial_step()
    {
        int moves = 0, poses = 0;
        var figure = new Animator(
            AUnitorTutorialController.TriggerTransition, AUnitorTutorialController.TriggerPoseTransition,
            AUnitorTutorialController.TriggerGesture, AUnitorTutorialController.Active, AUnitorTutorialController.Bounce,
            AUnitorTutorialController.Pose, AUnitorTutorialController.Gesture, AUnitorTutorialController.ScreenPos);
        // Each clip counts at its time 0, so a count grows once whenever its state is entered.
        // Both states return to "Rest", the only state that reacts to the triggers.
        figure.With(
            new State("Rest", new Clip(0)).On(AUnitorTutorialController.TriggerTransition, "Move")
                .On(AUnitorTutorialController.TriggerPoseTransition, "Pose"),
            new State("Move", new Clip(0.01f).At(0, () => moves++)).After("Rest"),
            new State("Pose", new Clip(0.01f).At(0, () => poses++)).After("Rest"));
        var list = new SceneObject("buttons", Rect.Fill());
        List<(string Name, Button Button)> buttons = [];
        Scenes.Active.Add(new SceneObject("preview", Rect.Fill())
        {
            new Canvas(),
            new UiRaycaster(),
            figure,
            list,
            new TutorTesting
            {
                StepList = new()
                {
                    Steps =
                    [
                        new() { StepName = "stays", Bounce = false, Pose = TutorPose.Idle },
                        new() { StepName = "hops", Pose = TutorPose.ThumbsUp },
                    ],
                },
                TutorAnimator = figure,
                Buttons = list,
                MakeButton = name =>
                {
                    var button = new Button();
                    // The number of buttons made so far sets the row: the first covers 0 to 90,
                    // the second 100 to 190. The button must therefore be added to the list only
                    // afterwards, or the rows would shift.
                    _ = new SceneObject(name, Rect.FromTopLeft(0, 100 * buttons.Count, 100, 90)) { new PointerArea(), button };
                    buttons.Add((name, button));
                    return button;
                },
            },
        });
        Frame();
        Assert.Equal(["stays", "hops"], buttons.Select(button => button.Name));
        // The counts add up over the taps. "stays" moves the tutor the first time but only poses
        // when tapped again, as it does not bounce; "hops" moves and poses both times.
        foreach (var (index, expected) in new[] { (0, (1, 1)), (0, (1, 2)), (1, (2, 3)), (1, (3, 4)) })
        {
            Tap(buttons[index].Button);
            Advance(0.3);
            Assert.Equal(expected, (moves, poses));
        }
        Tap(buttons[0].Button);
        Tap(buttons[1].Button); // after this second tap, the tutor character only poses for the second button
        Advance(0.3);
        // Four poses came from the loop, so the two quick taps add only one.
        Assert.Equal(5, poses);
    }

    static void AssertNear(Vector3 expected, Vector3 actual) => Assert.True(Vector3.Distance(expected, actual) < 0.001f, $"{actual}");
}
