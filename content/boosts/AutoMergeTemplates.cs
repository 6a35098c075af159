namespace Content;

public static class AutoMergeTemplates
{
    const float Left = 127, Top = 1155, IconSize = 67.2f;

    /// <summary>
    /// Returns the button that starts an animated hand, which plays for the player for a while. Starting the hand is free. While it plays
    /// or cools down, the player can watch a video for more time.
    /// </summary>
    public static SceneObject Entry()
    {
        var free = Ui.MainButton("Free", Left, Top, Buttons.Neutral, Sprites.AutoMerge, IconSize, out _, "auto");
        var video = Ui.MainButton("Video", Left, Top, Buttons.Video, Sprites.AutoMerge, IconSize, out var more);
        var time = Ui.Text("Time", more.Object.Rect, TextStyles.MainCaption);
        var disc = Ui.Decoration("Cooldown", Rect.FromTopLeft(12, 8, 82, 82), Sprites.CountdownDisc);
        (disc.Kind, disc.From, disc.Clockwise, disc.Color) = (ImageKind.Radial, Side.Top, false, Colors.Ink.Faded(0.45f));
        var face = more.Object.Parent!;
        face.Add(disc);
        face.Add(time);
        video.Object.Add(Ui.Decoration("ForVideo", Rect.FromTopLeft(-7, -7, 40, 40), Sprites.Video));
        return new SceneObject("AutoMergeEntry", Ui.ReferenceScreen(Anchor.Centre))
        {
            new HideUntilUnitDiscovered { FeatureID = FeatureIDs.AutoMerge, UnlockMode = UnlockType.UnlockByMainGameMode },
            free,
            video,
            new TimerDisplay { TimeText = time, DisplayFormat = TimerDisplayFormat.Digital }.Assign(out var left),
            new AutoMergeButtonController
            {
                FreeButton = free,
                VideoButton = video.Object.Add(new VideoButtonWithErrorMessage { Button = video, LocationID = "autoMerge" }),
                CooldownFill = disc,
                TimerDisplay = left,
                TextSecVideo = more,
                RunningStateObjects = [video.Object, time.Object],
                CooldownStateObjects = [video.Object, more.Object, disc.Object],
                NotRunningStateObjects = [free.Object],
            },
        };
    }
}
