using System.Globalization;

namespace Game;

/// <param name="Source">The part of the game that opens the window, for the analytics.</param>
/// <param name="ShouldApplyCooldown">Whether to wait for some time before the same game is promoted again.</param>
/// <param name="AllowCountdown">Whether the close button may be hidden until a countdown has ended.</param>
public sealed record InjectedCrossPromoContext(
    InjectedAdCrossPromotionResourcePackage Package, string Source, bool ShouldApplyCooldown, bool AllowCountdown);

/// <summary>A window that promotes another game and promises a reward for downloading it.</summary>
public sealed class InjectedCrossPromoWindowController : WindowControllerExtended<InjectedCrossPromoContext>
{
    public required Label GameName { get; init; }
    public required FileImage ThumbImage { get; init; }

    /// <summary>
    /// Shows the icon of the promoted game a second time, as a background for <see cref="ThumbImage"/>; null for no background.
    /// </summary>
    public FileImage? ThumbBgImage { get; init; }
    public required FileImage MainImage { get; init; }
    public required Button DownloadButton { get; init; }
    public required SimulatedAdCountdownCloseButton CloseButton { get; init; }
    public required CurrencyDisplay RewardDisplay { get; init; }

    /// <summary>Visible until all images of the window have loaded or failed to load.</summary>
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
        int loadingImages = 0;
        ShowPicture(ThumbImage, package.GameIconUrl);
        if (ThumbBgImage != null) ShowPicture(ThumbBgImage, package.GameIconUrl);
        ShowPicture(MainImage, package.MainGraphicUrl);
        RewardDisplay.Object.Active = CrossPromotionManager.IsRewarded(package);
        RewardDisplay.SetCurrency(package.Reward);
        if (context.ShouldApplyCooldown) SaveData.AppData.RecordCrossPromoCooldown(package.AppPackage);
        CloseButton.Initialize(context.AllowCountdown);

        void ShowPicture(FileImage image, string address)
        {
            loadingImages++;
            image.Clear();
            AGame.Service<CrossPromotionManager>()!.GetPicture(address, file =>
            {
                if (this == null || Context != context) return;
                image.Show(file ?? [], _ => // this callback also runs if the image could not be loaded
                {
                    if (--loadingImages == 0 && Context == context) LoadingScreen.Active = false;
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

    /// <summary>Presses the close button, which has no effect before the button has appeared.</summary>
    public override void HandleBackKeyPress() => CloseButton.AssociatedButton.Press();

    void OnCloseClick()
    {
        int gems = CrossPromotionManager.IsRewarded(Package) ? Package.GemsReward : 0;
        UnitorGame.EventAggregator?.Trigger(new EventCrossPromoResult("injected_ad_cross_promo", Package.AppPackage, gems, IsCancel: true));
        CloseWindow();
    }
}

/// <summary>The close button of the window that promotes another game. It can be hidden until a countdown has ended.</summary>
public sealed class SimulatedAdCountdownCloseButton : Component
{
    float _secondsLeft;
    int? _shownSeconds;

    /// <summary>The duration of the countdown before the close button appears, in seconds.</summary>
    public int CountDownTime { get; init; } = 5;

    public required Button AssociatedButton { get; init; }

    /// <summary>Shown in place of the close button during the countdown.</summary>
    public required Image CountdownImage { get; init; }
    public required Label CountdownText { get; init; }

    public void Initialize(bool allowCountdown)
    {
        _secondsLeft = allowCountdown && CrossPromotionManager.ShouldInjectedAdUseCountdown ? CountDownTime : 0;
        Show();
    }

    protected override void OnFrame()
    {
        if (_secondsLeft <= 0) return;
        _secondsLeft -= Run.Clock.Delta;
        Show();
    }

    void Show()
    {
        (AssociatedButton.Object.Active, CountdownImage.Object.Active) = (_secondsLeft <= 0, _secondsLeft > 0);
        CountdownImage.Fill = _secondsLeft / CountDownTime;
        int seconds = (int)MathF.Ceiling(MathF.Max(0, _secondsLeft));
        if (seconds == _shownSeconds) return;
        _shownSeconds = seconds;
        CountdownText.Text = seconds.ToString("00", CultureInfo.InvariantCulture);
    }
}

public sealed record ClaimCrossPromoContext(InjectedAdCrossPromotionResourcePackage Package, CurrencyAmount Reward);

/// <summary>A window that shows the reward for downloading a promoted game. The code that opens the window has to pay the reward.</summary>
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
