namespace Content;

/// <summary>Steps, conditions and references that several tutorials use.</summary>
public static class SharedTutorial
{
    public static readonly Asset<TutorialFlag> IntroTutorialFlag = new(() => new());

    /// <summary>The largest corner radius of spotlights that are not circles, in canvas units.</summary>
    public const float LightCorner = 40;

    /// <summary>
    /// Gift is a button that gives a reward without the usual video. Offer is an object with a toggle, which shows and hides this button.
    /// </summary>
    public static readonly Asset<TutorialSceneObjectReference> Gift = new(() => new()), Offer = new(() => new());

    static readonly AIntReference Disabled = new RemoteConfigTutorialCondition("disable_tutorials");

    /// <summary>
    /// Returns the start conditions of a tutorial that is shown only once. The tutorial never starts while tutorials are disabled remotely.
    /// </summary>
    /// <param name="flag">The flag that marks the tutorial as completed. A step of the tutorial must set this flag.</param>
    public static IReadOnlyList<ICondition> Until(TutorialFlag flag, params IEnumerable<ICondition> others) =>
        When([new IsTutorialFlagCompleted { Flag = flag, ActivationRule = BoolActivationRule.IsFalse }, .. others]);

    /// <summary>
    /// Returns the start conditions of a tutorial without a completion flag. It never starts while tutorials are disabled remotely.
    /// </summary>
    public static IReadOnlyList<ICondition> When(params IEnumerable<ICondition> conditions) =>
    [
        new TutorialCondition { SourceVal = Disabled, ActivationRule = ComparisonActivationRule.EqualsTo, ActivationVal = 0 },
        .. conditions,
    ];

    /// <summary>
    /// Shows the button <see cref="Gift"/>, and then waits 0.6 seconds, while the window that contains this button opens.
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

    /// <param name="offer">The object with the toggle that shows the button <paramref name="gift"/>.</param>
    public static Component GiveOnShow(UnitorTutorialStepList tutorial, SceneObject offer, SceneObject gift) => new TriggerTutorialOnShow
    {
        TutorialPreset = tutorial,
        ReferencedObjects = [new(Offer, offer), new(Gift, gift)],
    };
}
