namespace Content;

/// <summary>What all lessons share.</summary>
public static class SharedTutorial
{
    public static readonly Asset<TutorialFlag> IntroTutorialFlag = new(() => new());

    /// <summary>How round the light is at the corners of what is not round itself.</summary>
    public const float LightCorner = 40;

    /// <summary>A button that gives for nothing what a video brings later, and what shows it in the place of that.</summary>
    public static readonly Asset<TutorialSceneObjectReference> Gift = new(() => new()), Offer = new(() => new());

    static readonly AIntReference Disabled = new RemoteConfigTutorialCondition("disable_tutorials");

    /// <summary>A lesson comes once, and none where they are switched off.</summary>
    /// <param name="flag">Marked by the lesson itself.</param>
    public static IReadOnlyList<ICondition> Until(TutorialFlag flag, params IEnumerable<ICondition> others) =>
        When([new IsTutorialFlagCompleted { Flag = flag, ActivationRule = BoolActivationRule.IsFalse }, .. others]);

    /// <summary>For a lesson that does not come again by itself.</summary>
    public static IReadOnlyList<ICondition> When(params IEnumerable<ICondition> conditions) =>
    [
        new TutorialCondition { SourceVal = Disabled, ActivationRule = ComparisonActivationRule.EqualsTo, ActivationVal = 0 },
        .. conditions,
    ];

    /// <summary>The window grows open, and the gift is in it.</summary>
    public static UnitorTutorialStep BringGift => new()
    {
        StepType = TutorialStepType.WaitForSeconds,
        SecondsToWait = 0.6f,
        ExecuteOnEnter = [new SetToggleState { ToggleID = Offer.Value, State = true }],
        BlockRaycasts = false,
        Active = false,
    };

    public static ATutorialAction TakeGiftAway => new SetToggleState { ToggleID = Offer.Value };

    /// <param name="offer">Its toggle puts the gift in the place of the video.</param>
    public static Component GiveOnShow(UnitorTutorialStepList lesson, SceneObject offer, SceneObject gift) => new TriggerTutorialOnShow
    {
        TutorialPreset = lesson,
        ReferencedObjects = [new(Offer, offer), new(Gift, gift)],
    };
}
