using Content.Windows;
using Engine;
using Framework.View.Windows;
using Game.Tutorials.Engine;
using Game.Tutorials.Game;

namespace Content.Tutorials;

/// <summary>Whoever comes back for the first time gets for nothing what a video brings later.</summary>
public static class ReturnLesson
{
    public static readonly Asset<TutorialFlag> ReturnTutorialFlag = new(() => new());
    static readonly Asset<TutorialSceneObjectReference> Offer = new(() => new()), Gift = new(() => new());

    public static readonly Asset<UnitorTutorialStepList> Lesson = new(() => new()
    {
        AnalyticsID = "return",
        StartConditions = Lessons.Until(ReturnTutorialFlag),
        Steps =
        [
            new() // The window grows open.
            {
                StepType = TutorialStepType.WaitForSeconds,
                SecondsToWait = 0.6f,
                ExecuteOnEnter = [new SetToggleState { Toggle = Offer.Value, State = true }],
                BlockRaycasts = false,
                Active = false,
            },
            new()
            {
                StepType = TutorialStepType.ClickButtonWithExpiration,
                ClickTarget = Gift.Value,
                WaitUntil = new WaitUntilWindow { WindowDefinition = OfflineEarningsWindow.Definition, AwaitingEvent = WindowEventType.Closing },
                ExecuteOnExit = [new SetToggleState { Toggle = Offer.Value }, new MarkTutorialFlagCompleted { Flag = ReturnTutorialFlag }],
                BlockRaycasts = false,
                BubbleTerm = "lesson.return",
                ScreenPos = TutorScreenPos.TopSmall,
                Pose = TutorPose.ThumbsUp,
            },
        ],
    });

    /// <param name="offer">Its toggle puts the gift in the place of the video.</param>
    public static Component Trigger(SceneObject offer, SceneObject gift) => new TriggerTutorialOnShow
    {
        TutorialPreset = Lesson.Value,
        ReferencedObjects = [new(Offer, offer), new(Gift, gift)],
    };
}
