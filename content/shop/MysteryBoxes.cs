namespace Content;

/// <summary>The contents of mystery boxes, and the button that opens their window.</summary>
public static class MysteryBoxes
{
    /// <summary>
    /// The contents of the mystery boxes. On average, 15 videos bring about 28 diamonds: 8 from the small boxes, and 20 from the big box
    /// after them.
    /// </summary>
    public static readonly MysteryBoxSystemRewardsObject Rewards = new()
    {
        RequiredKeysAmount = 3,
        MysteryBoxRewardSubBoxes =
        [
            Box((RewardType.TimeSkip, 10, 1)),
            Box((RewardType.Diamonds, 1, 0.5f), (RewardType.SpeedUp, 120, 1)),
            Box((RewardType.SpeedUp, 120, 0.6f), (RewardType.Cars, 1, 1)),
            Box((RewardType.TimeSkip, 20, 0.7f), (RewardType.Cars, 2, 1)),
            Box((RewardType.Diamonds, 2, 0.6f), (RewardType.Cars, 2, 1)),
        ],
        FinalMysteryBoxRewardBundle = Pairs((RewardType.Diamonds, 19, 1), (RewardType.TimeSkip, 59, 1), (RewardType.Cars, 4, 1)),
    };

    static MysteryBoxRewardSubBox Box(params (RewardType, float, float)[] pairs) => new() { RewardProbabilityPairs = Pairs(pairs) };

    static MysteryBoxRewardProbabilityPair[] Pairs(params (RewardType Type, float Amount, float Threshold)[] pairs) =>
    [
        .. pairs.Select(static pair => new MysteryBoxRewardProbabilityPair
        {
            RewardType = pair.Type, MinRewardValue = pair.Amount, RewardDecisionValue = pair.Threshold,
        }),
    ];

    /// <summary>
    /// Returns the button for the mystery boxes. A light twinkles on it while a video is available with which the player can open a box.
    /// </summary>
    public static HideUntilUnitDiscovered Entry()
    {
        var button = Ui.MainButton("Boxes", 0, 0, Buttons.Extra, Sprites.Box("mystery-box"), 71.4f, out _, "boxes", raise: 10.4f);
        button.Object.Add(new OpenWindowButton { WindowDefinition = MysteryBoxWindow.Definition });
        var twinkle = Ui.Decoration("Twinkle", Rect.FromTopLeft(64, 2, 36, 36), Sprites.Sparkle).Object;
        twinkle.Add(Motion.Play(new Clip(3, loop: true).Pop(twinkle, 1.2f, 0, 0.3f).Move(twinkle.SetScale, 1, 0, 0.3f, 0.6f)));
        button.Object.Add(new SceneObject("ForVideo", Rect.Fill()) { twinkle, new ShowOnlyWhenRewardedAdAvailable() });
        return FlyoutTemplates.Feature(FeatureIDs.MysteryBox, UnlockType.ExclusiveToMainGameMode, button);
    }
}
