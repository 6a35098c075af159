namespace Content;

/// <summary>Shows the player in the shop that he can pay an upgrade. He may do something else.</summary>
public static class UpgradeTutorial
{
    const float Patience = 8;

    public static readonly Asset<TutorialFlag> UpgradeTutorialFlag = new(() => new());
    static readonly Asset<TutorialSceneObjectReference> Tab = new(() => new()), Rows = new(() => new()),
        Promise = new(() => new());
    static readonly Asset<AffordableShopUpgradeEntryReference> Upgrade = new(() => new());

    public static readonly Asset<UnitorTutorialStepList> Lesson = new(() => new()
    {
        AnalyticsID = "upgrade",
        StartConditions = SharedTutorial.Until(UpgradeTutorialFlag, new IsAnyShopUpgradeAffordable()),
        Steps =
        [
            new()
            {
                StepType = TutorialStepType.ClickButtonWithExpiration,
                ClickTarget = Tab.Value,
                WaitUntil = new WaitUntilSequencerIsClear { Timeout = Patience },
                HideOnEnter = [Promise.Value],
                BlockRaycasts = false,
                BubbleTerm = "lesson.upgrade",
                ScreenPos = TutorScreenPos.Lower,
                Pose = TutorPose.Pointing,
            },
            new()
            {
                StepType = TutorialStepType.WaitUntil,
                WaitUntil = new ScrollToEntry { Scroller = Rows.Value, Entry = Upgrade.Value },
                BlockRaycasts = false,
                Active = false,
            },
            new()
            {
                StepType = TutorialStepType.ClickButtonWithExpiration,
                ClickTarget = Upgrade.Value,
                WaitUntil = new WaitUntilSequencerIsClear { Timeout = Patience },
                ExecuteOnEnter = [new MarkTutorialFlagCompleted { Flag = UpgradeTutorialFlag }], // also for whoever did not follow
                ShowOnExit = [Promise.Value],
                BlockRaycasts = false,
                BubbleTerm = ModeTerms.Here("lesson.upgrade.buy"),
                ScreenPos = TutorScreenPos.Lower,
                Pose = TutorPose.Pointing,
            },
        ],
    });

    /// <param name="tab">The button that brings the upgrades to the front.</param>
    /// <param name="rows">Those of the shop, which scroll.</param>
    /// <param name="promise">What stands there in the place of the lesson.</param>
    public static Component Trigger(SceneObject tab, SceneObject rows, SceneObject promise) => new TriggerTutorialOnShow
    {
        TutorialPreset = Lesson.Value,
        ReferencedObjects = [new(Tab, tab), new(Rows, rows), new(Promise, promise)],
    };
}
