/*
 * Builds the lucky wheel's button for the main screen. The button gets its click action and
 * highlight first, is then wrapped in a feature gate, and the gate in turn tells the alert hint
 * whether the wheel is unlocked.
 */
namespace Content;

public static class WheelTemplates
{
    /// <summary>Returns the button on the main screen that opens the lucky wheel.</summary>
    public static SceneObject Entry()
    {
        var button = Ui.MainButton("Wheel", 0, 0, Buttons.Shop, Sprites.Wheel, 71.1f, out var caption, "wheel.spin");
        // The icon is reached through the caption's parent, so it has to stay that parent's first
        // child.
        var icon = caption.Object.Parent!.Child(0);
        button.Object.Add(new OpenWindowButton { WindowDefinition = WheelWindow.Definition });
        button.Object.Add(new LuckyWheelButton { HighlightAnimator = icon.Add(Motion.TurnSlowly(icon)) });
        var sceneObject = FeatureTemplates.Gated(
            FeatureIDs.LuckyWheel, UnlockType.UnlockByMainGameMode, 617.7f, 79.7f, 90.5f, button, "wheel", Sprites.Wheel, out var gate);
        gate.Object.Add(new LuckyWheelAlertHint
        {
            UniqueID = FeatureIDs.LuckyWheel,
            UnlockLevelProvider = gate,
            Badges = FeatureTemplates.Badges(gate.Object, 40.7f),
        });
        sceneObject.Add(new RemoteConfigObjectDisabler { Parameter = LuckyWheel.IsHidden });
        return sceneObject;
    }
}
