namespace Content;

/// <summary>Points out an upgrade in the shop that the player can afford. The player is free to ignore it.</summary>
public static class UpgradeTutorial
{
    const float SecondsPerStep = 8;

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
                WaitUntil = new WaitUntilSequencerIsClear { Timeout = SecondsPerStep },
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
                WaitUntil = new WaitUntilSequencerIsClear { Timeout = SecondsPerStep },
                // Marks the tutorial as completed when this step begins, even if the player then ignores it.
                ExecuteOnEnter = [new MarkTutorialFlagCompleted { Flag = UpgradeTutorialFlag }],
                ShowOnExit = [Promise.Value],
                BlockRaycasts = false,
                BubbleTerm = ModeTerms.ForCurrentMode("lesson.upgrade.buy"),
                ScreenPos = TutorScreenPos.Lower,
                Pose = TutorPose.Pointing,
            },
        ],
    });

    /// <param name="tab">The button that opens the shop's tab with the upgrades.</param>
    /// <param name="rows">The scrolling list of the shop.</param>
    /// <param name="promise">The picture in the shop that tells how long bought upgrades stay effective. It is hidden during the
    /// tutorial.</param>
    public static Component Trigger(SceneObject tab, SceneObject rows, SceneObject promise) => new TriggerTutorialOnShow
    {
        TutorialPreset = Lesson.Value,
        ReferencedObjects = [new(Tab, tab), new(Rows, rows), new(Promise, promise)],
    };
}
