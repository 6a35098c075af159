namespace Game;

/// <summary>
/// Shows a locked box. The player opens it by visiting a web page or watching a video. The reward is paid as soon as the box is open, but
/// the currency does not fly to its counter before the window has closed.
/// </summary>
public sealed class PromoCodeOfferWindowController : WindowControllerExtended
{
    public enum GetCodeButtonType { SocialPage, Video, Both }

    static readonly RemoteConfigField<GetCodeButtonType> ActiveGetCode = new("promo_code_button_type", GetCodeButtonType.SocialPage);

    bool _adWatched;

    public required Button CloseButton { get; init; }

    /// <summary>Opens a web page. After that, the player can open the locked reward box with the <see cref="SubmitCodeButton"/>.</summary>
    public required Button GetTheCodeButton { get; init; }

    /// <summary>
    /// Opens the locked reward box without a video, after the player has visited the web page of the <see cref="GetTheCodeButton"/>.
    /// </summary>
    public required Button SubmitCodeButton { get; init; }
    public required VideoButton GetTheCodeVideoButton { get; init; }

    /// <summary>
    /// The text of the video button. Hidden while <see cref="GetTheCodeButton"/> and <see cref="SubmitCodeButton"/> are visible, because
    /// they leave no space for the text.
    /// </summary>
    public required SceneObject VideoCaption { get; init; }
    public required Button ClaimButton { get; init; }

    /// <summary>
    /// The closed box with its texts and buttons. Hidden while the <see cref="LoadingOverlay"/> is visible, and after the box has been
    /// opened.
    /// </summary>
    public required SceneObject Chest { get; init; }
    public required SceneObject LoadingOverlay { get; init; }
    public required SceneObject Reward { get; init; }

    /// <summary>The usual text below the closed box. If the box cannot be opened, the reason is shown instead.</summary>
    public required SceneObject ChestText { get; init; }
    public required SceneObject CodeInvalidText { get; init; }
    public required SceneObject CodeTakenText { get; init; }

    /// <summary>Shows the content of the locked reward box before the box is opened. Null if the content is a surprise.</summary>
    public CurrencyDisplay? RewardDisplay { get; init; }
    public required IReadOnlyList<CurrencyDisplay> RewardedCurrencyDisplays { get; init; }

    protected override void OnCreated()
    {
        base.OnCreated();
        CloseButton.Clicked += OnClickedClose;
        GetTheCodeButton.Clicked += OnPageVisited;
        SubmitCodeButton.Clicked += OnClickedSubmit;
        GetTheCodeVideoButton.SignalVideoWatched.AddListener(OnVideoWatched);
        ClaimButton.Clicked += OnClickedClaim;
    }

    protected override void PrepareToOpenWindow(object? context)
    {
        base.PrepareToOpenWindow(context);
        bool hasPage = StoreListing.HasPage && ActiveGetCode != GetCodeButtonType.Video;
        GetTheCodeButton.Object.Active = SubmitCodeButton.Object.Active = hasPage;
        // without a web page, a video is the only way to open the locked reward box
        GetTheCodeVideoButton.Object.Active = !hasPage || ActiveGetCode != GetCodeButtonType.SocialPage;
        VideoCaption.Active = !hasPage;
        SubmitCodeButton.Interactable = false;
        if (RewardDisplay != null)
        {
            var reward = CodeChestManager.InstantiateReward();
            RewardDisplay.DisplayReward(reward.RewardType, reward.Amount);
        }
        ShowChest(null);
    }

    void ShowChest(PromoCodeSubmitFailType? fail)
    {
        (ChestText.Active, CodeInvalidText.Active, CodeTakenText.Active) =
            (fail == null, fail == PromoCodeSubmitFailType.WrongCode, fail == PromoCodeSubmitFailType.CodeAlreadyUsed);
        Show(Chest);
    }

    void Show(SceneObject part)
    {
        foreach (var one in (ReadOnlySpan<SceneObject>)[Chest, LoadingOverlay, Reward]) one.Active = one == part;
        CloseButton.Object.Active = part == Chest;
    }

    void OnPageVisited() => SubmitCodeButton.Interactable = true;

    void OnClickedSubmit() => Submit(adWatched: false);

    void OnVideoWatched() => Submit(adWatched: true);

    void Submit(bool adWatched)
    {
        if (!Chest.Active) return;
        _adWatched = adWatched;
        Show(LoadingOverlay);
        GameMode.Current!.GetService<CodeChestManager>()!.CheckCode(null, CodeChestManager.InstantiateReward(), OnSuccess, OnFail);
    }

    void OnSuccess(IUnitorReward reward)
    {
        // the loading overlay is hidden if the window was closed and opened again while the promo code was being checked; the result is
        // then ignored
        if (!LoadingOverlay.Active) return;
        CodeChestManager.LogResult(_adWatched, isCancel: false);
        GameMode.Current!.GetService<CodeChestManager>()!.ClaimCode(reward);
        foreach (var display in RewardedCurrencyDisplays) display.DisplayReward(reward.RewardType, reward.Amount);
        Show(Reward);
    }

    void OnFail(PromoCodeSubmitFailType fail)
    {
        if (LoadingOverlay.Active) ShowChest(fail);
    }

    void OnClickedClaim() => CloseWindow();

    void OnClickedClose()
    {
        CodeChestManager.LogResult(adWatched: null, isCancel: true);
        CloseWindow();
    }

    /// <summary>
    /// Presses the claim button or the close button, whichever is visible. Does nothing while the <see cref="LoadingOverlay"/> is visible,
    /// because both buttons are hidden then.
    /// </summary>
    public override void HandleBackKeyPress() => (Reward.Active ? ClaimButton : CloseButton).Press();
}
