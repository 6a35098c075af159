/*
 * Shows the tutorial robot beside a column of buttons for its exercises. Build copies the animator
 * from the skin of the current game mode, so a game mode must be set before the exhibit is built.
 * TutorTesting receives the robot, the steps, the panel and MakeButton as the way to create a
 * button.
 */
namespace Content;

public static class RobotSteps
{
    public static readonly Asset<Exhibit> Exhibit = new(() => new() { Number = 18, Title = "The robot's exercises", Template = new(Build) });

    /// <summary>Creates an area with the robot of the tutorials, and buttons for some of the robot's animations.</summary>
    static SceneObject Build()
    {
        var robot = GameMode.Current!.GameModeSkin.TutorAnimator.Copy();
        // At a scale of 0.6 the screen measures 432 by 768. Shrunk about its centre, it spans x
        // from 0 to 432 and y from 36 to 804, level with the buttons.
        var screen = new SceneObject("Screen", Rect.FromTopLeft(-144, -220, 720, 1280))
        {
            new ClipArea(), Ui.Decoration("Ground", Rect.Fill(), Sprites.SkyPicture), robot,
        };
        screen.SetScale(0.6f);
        var buttons = new SceneObject("Buttons", Rect.FromTopLeft(444, 36, 156, 768)) { new Column { Spacing = 12, ChildForceExpandHeight = false } };
        return new("Exhibit", Rect.Fill())
        {
            screen,
            buttons,
            new ViewStateNotifier { Identifier = Exercises.View },
            new TutorTesting { StepList = Exercises.All, TutorAnimator = robot, Buttons = buttons, MakeButton = MakeButton },
        };

        // The button is named after the full step, while its caption drops the prefix:
        // "exercise.wave" is shown as "wave".
        static Button MakeButton(string step)
        {
            var button = Ui.Button(step, default, Buttons.Neutral.Small, new(22), out var caption);
            button.Object.Add(new LayoutElement { MinSize = new(-1, 62) });
            caption.Text = step.Replace("exercise.", "");
            return button;
        }
    }
}
