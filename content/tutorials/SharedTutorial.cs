namespace Content;

/// <summary>Steps, conditions and references that several tutorials use.</summary>
public static class SharedTutorial
{
    public static readonly Asset<TutorialFlag> IntroTutorialFlag = new(() => new());

    /// <summary>The largest corner radius of spotlights that are not circles, in canvas units.</summary>
    public const float LightCorner = 40;

    /// <summary>
    /// References to two objects of a window. <c>Gift</c> is a button that gives a reward without the usual video. <c>Offer</c> is the
    /// object whose <see cref="ToggleState"/> shows and hides that button.
    /// </summary>
    public static readonly Asset<TutorialSceneObjectReference> Gift = new(() => new()), Offer = new(() => new());

    static readonly AIntReference Disabled = new RemoteConfigTutorialCondition("disable_tutorials");

    /// <summary>
    /// Returns the start conditions of a tutorial that is shown only once. The tutorial never starts while tutorials are disabled remotely.
    /// </summary>
    /// <param name="flag">The flag that marks the tutorial as completed. A step of the tutorial must set this flag.</param>
    public static IReadOnlyList<ICondition> Until(TutorialFlag flag, params IEnumerable<ICondition> others) =>
        When([new IsTutorialFlagCompleted { Flag = flag, ActivationRule = BoolActivationRule.IsFalse }, .. others]);

    /// <summary>Returns the given start conditions of a tutorial, and the condition that tutorials are not disabled remotely.</summary>
    public static IReadOnlyList<ICondition> When(params IEnumerable<ICondition> conditions) =>
    [
        new TutorialCondition { SourceVal = Disabled, ActivationRule = ComparisonActivationRule.EqualsTo, ActivationVal = 0 },
        .. conditions,
    ];

    /// <summary>
    /// Shows the button <see cref="Gift"/> as soon as its window begins to open. Then waits 0.6 seconds, so that the window can open
    /// completely.
    /// </summary>
    public static UnitorTutorialStep BringGift => new()
    {
        StepType = TutorialStepType.WaitForSeconds,
        SecondsToWait = 0.6f,
        ExecuteOnEnter = [new SetToggleState { ToggleID = Offer.Value, State = true }],
        BlockRaycasts = false,
        Active = false,
    };

    public static ATutorialAction TakeGiftAway => new SetToggleState { ToggleID = Offer.Value };

    /// <param name="offer">The object whose <see cref="ToggleState"/> shows and hides the button <paramref name="gift"/>.</param>
    public static Component GiveOnShow(UnitorTutorialStepList tutorial, SceneObject offer, SceneObject gift) => new TriggerTutorialOnShow
    {
        TutorialPreset = tutorial,
        ReferencedObjects = [new(Offer, offer), new(Gift, gift)],
    };
}
