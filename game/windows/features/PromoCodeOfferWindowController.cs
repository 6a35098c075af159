namespace Game;

/// <summary>
/// A locked box, and how to get its code. Once the player has that, the present is his: what is left to do is to look at it, and to let it
/// fly away.
/// </summary>
public sealed class PromoCodeOfferWindowController : WindowControllerExtended
{
    public enum GetCodeButtonType { SocialPage, Video, Both }

    static readonly RemoteSwitch<GetCodeButtonType> ActiveGetCode = new("promo_code_button_type", GetCodeButtonType.SocialPage);

    public required Button CloseButton { get; init; }

    /// <summary>Leads to a page that tells the code.</summary>
    public required Button GetTheCodeButton { get; init; }
    public required VideoButton GetTheCodeVideoButton { get; init; }
    public required Button ClaimButton { get; init; }

    /// <summary>The closed box with all that belongs to it, and the open one.</summary>
    public required SceneObject Chest { get; init; }
    public required SceneObject Reward { get; init; }
    public required IReadOnlyList<CurrencyDisplay> RewardedCurrencyDisplays { get; init; }

    bool IsOpen
    {
        get => Reward.Active;
        set => (Reward.Active, Chest.Active, CloseButton.Object.Active) = (value, !value, !value);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        CloseButton.Clicked += OnClickedClose;
        GetTheCodeButton.Clicked += OnPageVisited;
        GetTheCodeVideoButton.SignalVideoWatched.AddListener(OnVideoWatched);
        ClaimButton.Clicked += OnClickedClaim;
    }

    protected override void PrepareToOpenWindow(object? context)
    {
        base.PrepareToOpenWindow(context);
        IsOpen = false;
        bool hasPage = StoreListing.HasPage && ActiveGetCode != GetCodeButtonType.Video;
        GetTheCodeButton.Object.Active = hasPage;
        GetTheCodeVideoButton.Object.Active = !hasPage || ActiveGetCode != GetCodeButtonType.SocialPage; // one way there has to be
    }

    void OnPageVisited() => Open(adWatched: false);

    void OnVideoWatched() => Open(adWatched: true);

    void Open(bool adWatched)
    {
        if (IsOpen) return;
        CodeChestManager.LogResult(adWatched, isCancel: false);
        var reward = GameMode.Current!.GetService<CodeChestManager>()!.Claim();
        foreach (var display in RewardedCurrencyDisplays) display.DisplayReward(reward.RewardType, reward.Amount);
        IsOpen = true;
    }

    void OnClickedClaim() => CloseWindow();

    void OnClickedClose()
    {
        CodeChestManager.LogResult(adWatched: null, isCancel: true);
        CloseWindow();
    }

    public override void HandleBackKeyPress()
    {
        if (IsOpen) OnClickedClaim();
        else OnClickedClose();
    }
}
