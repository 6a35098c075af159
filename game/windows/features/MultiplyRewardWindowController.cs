namespace Game;

/// <summary>The settings with which a feature offers to multiply its reward if the player watches a video.</summary>
public sealed record MultiplyRewardPreset
{
    public required GameModeTermSelector HintTerm { get; init; }
    public int Multiplier { get; init; } = 2;
    public required string VideoLocationID { get; init; }

    /// <summary>The name of an analytics event about offers to multiply a reward. The game does not send this event.</summary>
    public string AnalyticsResultEventID { get; init; } = "";

    public MultiplyRewardContext GetContextInstance(CurrencyAmount reward) =>
        new(reward, Multiplier * reward, HintTerm.Term, VideoLocationID, AnalyticsResultEventID, Multiplier);

    /// <summary>
    /// Opens a window that offers to multiply the reward if the player watches a video. The reward has to be paid by
    /// <paramref name="claim"/>.
    /// </summary>
    /// <param name="claim">Called when the player has answered, with the factor for the reward: 1 if the player has not watched the video.
    /// Not called if the window is closed without an answer.</param>
    /// <param name="decline">Called if the window is closed without an answer.</param>
    public void Offer(CurrencyAmount reward, Action<int> claim, Action? decline = null)
    {
        if (UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.MultiplyReward, GetContextInstance(reward)) is not { } window) return;
        window.OnAnswer<MultiplyRewardResult>(result =>
        {
            if (result != null) claim(result.Multiplied ? result.OfferedMultiplier : 1);
            else decline?.Invoke();
        });
    }
}

public sealed record MultiplyRewardContext(
    CurrencyAmount BaseRewardAmount, CurrencyAmount MultipliedRewardAmount, string HintTerm, string VideoLocationID,
    string AnalyticsResultEventID, int Multiplier);

public sealed record MultiplyRewardResult(
    CurrencyAmount BaseRewardAmount, CurrencyAmount MultipliedRewardAmount, bool Multiplied, int OfferedMultiplier);

/// <summary>
/// Offers to multiply a reward if the player watches a video. The window does not pay the reward: if it is closed with the back key, the
/// player can still claim the reward later.
/// </summary>
public sealed class MultiplyRewardWindowController : WindowControllerExtended<MultiplyRewardContext>
{
    public required RewardCard BaseReward { get; init; }
    public required RewardCard MultipliedReward { get; init; }
    public required Localize HintLocalize { get; init; }
    public required Button DeclineButton { get; init; }
    public required VideoButton VideoButton { get; init; }
    public required ValueDisplay MultiplierDisplay { get; init; }

    protected override void PrepareToOpenWindow(MultiplyRewardContext context)
    {
        BaseReward.Show(context.BaseRewardAmount, SpriteSize.RewardMinor);
        MultipliedReward.Show(context.MultipliedRewardAmount, SpriteSize.Huge);
        HintLocalize.Term = context.HintTerm;
        MultiplierDisplay.UpdateAmountText(context.Multiplier);
        VideoButton.LocationID = context.VideoLocationID;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        DeclineButton.Clicked += OnDeclineClicked;
        VideoButton.SignalVideoWatched.AddListener(OnVideoWatched);
    }

    void OnDeclineClicked() => CloseWithResult(multiplied: false);

    void OnVideoWatched() => CloseWithResult(multiplied: true);

    void CloseWithResult(bool multiplied) => CloseWindow(new MultiplyRewardResult(
        Context!.BaseRewardAmount, Context.MultipliedRewardAmount, multiplied, Context.Multiplier));
}

/// <summary>Shows an amount below the image of its currency.</summary>
public sealed class RewardCard : Component
{
    public required Image Picture { get; init; }
    public required CurrencyDisplay Amount { get; init; }

    public void Show(CurrencyAmount reward, SpriteSize size)
    {
        Picture.Sprite = Currency.Instance!.GetCurrencyDefinition(reward.ID)?.CurrencySkin?.GetSprite(size);
        Amount.SetCurrency(reward);
    }
}
