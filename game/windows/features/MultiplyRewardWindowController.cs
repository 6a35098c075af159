namespace Game;

/// <summary>How a feature offers more of its rewards.</summary>
public sealed record MultiplyRewardPreset
{
    public required GameModeTermSelector HintTerm { get; init; }
    public int Multiplier { get; init; } = 2;
    public required string VideoLocationID { get; init; }

    /// <summary>What the answer is recorded as, by whoever asks.</summary>
    public string AnalyticsResultEventID { get; init; } = "";

    public MultiplyRewardContext GetContextInstance(CurrencyAmount reward) =>
        new(reward, Multiplier * reward, HintTerm.Term, VideoLocationID, AnalyticsResultEventID, Multiplier);

    /// <summary>Asks the player in a window.</summary>
    /// <param name="claim">
    /// Gets how many times over the reward is his, in the frame of his answer. Not called when he goes away without one: then he still
    /// has it before him.
    /// </param>
    /// <param name="decline">Called then.</param>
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

/// <summary>Offers a reward several times over for a video. It pays nothing itself: who closes it by the back key still has his reward.</summary>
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

/// <summary>An amount below the picture of its currency.</summary>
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
