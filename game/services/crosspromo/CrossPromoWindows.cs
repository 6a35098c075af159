using System.Globalization;

namespace Game;

/// <param name="Source">Who opened the window.</param>
/// <param name="ShouldApplyCooldown">The title then rests for a while.</param>
/// <param name="AllowCountdown">The way out may come later.</param>
public sealed record InjectedCrossPromoContext(
    InjectedAdCrossPromotionResourcePackage Package, string Source, bool ShouldApplyCooldown, bool AllowCountdown);

/// <summary>Recommends another title. Who fetches it is promised a reward.</summary>
public sealed class InjectedCrossPromoWindowController : WindowControllerExtended<InjectedCrossPromoContext>
{
    public required Label GameName { get; init; }
    public required FileImage ThumbImage { get; init; }

    /// <summary>The same icon behind it, if the window has one.</summary>
    public FileImage? ThumbBgImage { get; init; }
    public required FileImage MainImage { get; init; }
    public required Button DownloadButton { get; init; }
    public required SimulatedAdCountdownCloseButton CloseButton { get; init; }
    public required CurrencyDisplay RewardDisplay { get; init; }

    /// <summary>Until both pictures are there.</summary>
    public required SceneObject LoadingScreen { get; init; }

    InjectedAdCrossPromotionResourcePackage Package => Context!.Package;

    protected override void OnCreated()
    {
        base.OnCreated();
        GameName.IsLiteral = true;
        DownloadButton.Clicked += OnDownloadButtonClick;
        CloseButton.AssociatedButton.Clicked += OnCloseClick;
    }

    protected override void PrepareToOpenWindow(InjectedCrossPromoContext context)
    {
        var package = context.Package;
        GameName.Text = package.Name;
        LoadingScreen.Active = true;
        int left = 0;
        ShowPicture(ThumbImage, package.GameIconUrl);
        if (ThumbBgImage != null) ShowPicture(ThumbBgImage, package.GameIconUrl);
        ShowPicture(MainImage, package.MainGraphicUrl);
        RewardDisplay.Object.Active = CrossPromotionManager.IsRewarded(package);
        RewardDisplay.SetCurrency(package.Reward);
        if (context.ShouldApplyCooldown) SaveData.AppData.RecordCrossPromoCooldown(package.AppPackage);
        CloseButton.Initialize(context.AllowCountdown);

        void ShowPicture(FileImage place, string address)
        {
            left++;
            place.Clear();
            AGame.Service<CrossPromotionManager>()!.GetPicture(address, file =>
            {
                if (this == null || Context != context) return;
                place.Show(file ?? [], _ => // also without its picture a title has a name and a page
                {
                    if (--left == 0 && Context == context) LoadingScreen.Active = false;
                });
            });
        }
    }

    void OnDownloadButtonClick()
    {
        string context = "Window" + Context!.Source;
        UnitorGame.EventAggregator?.Trigger(new EventCrossPromoResult(context, Package.AppPackage, Package.RewardCurrencyAmount, IsCancel: false));
        AGame.Service<CrossPromotionManager>()!.Download(Package, context, "WindowAd", CrossPromotionManager.OwnID + "_Window_CP" + Context.Source);
        CloseWindowImmediately();
    }

    /// <summary>As soon as the way out is there.</summary>
    public override void HandleBackKeyPress() => CloseButton.AssociatedButton.Press();

    void OnCloseClick()
    {
        int gems = CrossPromotionManager.IsRewarded(Package) ? Package.GemsReward : 0;
        UnitorGame.EventAggregator?.Trigger(new EventCrossPromoResult("injected_ad_cross_promo", Package.AppPackage, gems, IsCancel: true));
        CloseWindow();
    }
}

/// <summary>The way out of what stands in for an advert. It can take a moment to come.</summary>
public sealed class SimulatedAdCountdownCloseButton : Component
{
    float _left;
    int? _shownSeconds;

    /// <summary>In seconds.</summary>
    public int CountDownTime { get; init; } = 5;

    public required Button AssociatedButton { get; init; }

    /// <summary>In its place until then.</summary>
    public required Image CountdownImage { get; init; }
    public required Label CountdownText { get; init; }

    public void Initialize(bool allowCountdown)
    {
        _left = allowCountdown && CrossPromotionManager.ShouldInjectedAdUseCountdown ? CountDownTime : 0;
        Show();
    }

    protected override void OnFrame()
    {
        if (_left <= 0) return;
        _left -= Run.Clock.Delta;
        Show();
    }

    void Show()
    {
        (AssociatedButton.Object.Active, CountdownImage.Object.Active) = (_left <= 0, _left > 0);
        CountdownImage.Fill = _left / CountDownTime;
        int seconds = (int)MathF.Ceiling(MathF.Max(0, _left));
        if (seconds == _shownSeconds) return;
        _shownSeconds = seconds;
        CountdownText.Text = seconds.ToString("00", CultureInfo.InvariantCulture);
    }
}

public sealed record ClaimCrossPromoContext(InjectedAdCrossPromotionResourcePackage Package, CurrencyAmount Reward);

/// <summary>Shows what the player gets for a title that he has fetched. Who opens it pays that.</summary>
public sealed class ClaimCrossPromoWindowController : WindowControllerExtended<ClaimCrossPromoContext>
{
    public required Label AppNameDisplay { get; init; }
    public required CurrencyDisplay AmountDisplay { get; init; }
    public required CurrencyIconDisplay CurrencyIconDisplay { get; init; }

    protected override void PrepareToOpenWindow(ClaimCrossPromoContext context)
    {
        AppNameDisplay.IsLiteral = true;
        AppNameDisplay.Text = context.Package.Name;
        AmountDisplay.SetCurrency(context.Reward);
        CurrencyIconDisplay.SpriteSize = SpriteSize.RewardMajor;
        CurrencyIconDisplay.SetCurrency(context.Reward.ID);
        Sound.Play(GameMode.Current?.GameModeSkin.SoundModel.CashRegister);
    }
}
