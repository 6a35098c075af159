namespace Game;

/// <summary>
/// A locked box, and how to get its code. Once the player has that, the present is his: what is left to do is to look at it, and to let it
/// fly away.
/// </summary>
public sealed class PromoCodeOfferWindowController : WindowControllerExtended
{
    public enum GetCodeButtonType { SocialPage, Video, Both }

    static readonly RemoteConfigField<GetCodeButtonType> ActiveGetCode = new("promo_code_button_type", GetCodeButtonType.SocialPage);

    bool _adWatched;

    public required Button CloseButton { get; init; }

    /// <summary>Leads to a page that tells the code.</summary>
    public required Button GetTheCodeButton { get; init; }

    /// <summary>For who has been on the page.</summary>
    public required Button SubmitCodeButton { get; init; }
    public required VideoButton GetTheCodeVideoButton { get; init; }

    /// <summary>Has no room beside the other two buttons.</summary>
    public required SceneObject VideoCaption { get; init; }
    public required Button ClaimButton { get; init; }

    /// <summary>The closed box with all that belongs to it, what is seen while the code is checked, and the open box.</summary>
    public required SceneObject Chest { get; init; }
    public required SceneObject LoadingOverlay { get; init; }
    public required SceneObject Reward { get; init; }

    /// <summary>Below the closed box: what it is, or why it stays closed.</summary>
    public required SceneObject ChestText { get; init; }
    public required SceneObject CodeInvalidText { get; init; }
    public required SceneObject CodeTakenText { get; init; }

    /// <summary>Tells from the start what is in the box.</summary>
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
        GetTheCodeVideoButton.Object.Active = !hasPage || ActiveGetCode != GetCodeButtonType.SocialPage; // one way there has to be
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
        if (!LoadingOverlay.Active) return; // an answer from before the window was opened anew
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

    /// <summary>While the code is checked neither of them is there.</summary>
    public override void HandleBackKeyPress() => (Reward.Active ? ClaimButton : CloseButton).Press();
}
