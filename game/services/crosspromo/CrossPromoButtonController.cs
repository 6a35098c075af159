using System.Globalization;

namespace Game;

public sealed record CrossPromoButtonConfig
{
    [Within(1)] public float ExposureSeconds { get; init; } = 60;
    [Within(0)] public float CooldownSeconds { get; init; } = 120;
}

/// <summary>A button in the main mode that promotes other games in turn. It is not shown if promotional videos are enabled.</summary>
public sealed class CrossPromoButtonController : ACrossPromoRotation
{
    static readonly RemoteConfigField<CrossPromoButtonConfig> Config = new("cross_promo_button", new());

    InjectedAdCrossPromotionResourcePackage? _shown;

    /// <summary>Must be on a child object, because this component hides the button's object but has to stay active itself.</summary>
    public required Button Button { get; init; }
    public required FileImage Icon { get; init; }

    /// <summary>
    /// Shows the icon of the promoted game a second time, as a background for <see cref="Icon"/>; null for no background.
    /// </summary>
    public FileImage? BgFrame { get; init; }
    public required Label Reward { get; init; }

    protected override int PackageIndex
    {
        get => SaveData.AppData.CrossPromoButtonPackageIndex;
        set => SaveData.AppData.CrossPromoButtonPackageIndex = value;
    }

    protected override DateTime ExposureStart
    {
        get => SaveData.AppData.CrossPromoButtonExposureStart;
        set => SaveData.AppData.CrossPromoButtonExposureStart = value;
    }

    protected override (float Exposure, float Cooldown) Seconds => (Config.Value.ExposureSeconds, Config.Value.CooldownSeconds);

    protected override void OnCreated()
    {
        base.OnCreated();
        Button.Clicked += OnButtonClicked;
        Button.Object.Active = false;
    }

    protected override void OnGameModeLinked() => StartShowingCrossPromo();
    protected override void OnGameModeWillUnlink() => StopShowingCrossPromo();

    protected override void OnFrame()
    {
        if (!IsShowingCrossPromo || CrossPromoVid.Config.Enabled) return;
        if (GameMode is { IsMainGameMode: true } && Promotions is { CrossPromotionResourcePackages.Count: > 0 }) UpdateRotation();
    }

    /// <summary>Shows a promoted game on the button as soon as its images are loaded. If that fails, the next game is promoted.</summary>
    public override void ShowPackage(InjectedAdCrossPromotionResourcePackage? package, bool isNew)
    {
        _shown = package;
        Button.Object.Active = false;
        if (package == null) return;
        Reward.Object.Active = CrossPromotionManager.IsRewarded(package);
        Reward.Text = string.Create(CultureInfo.InvariantCulture, $"+{package.RewardCurrencyAmount}");
        var promotions = Promotions!;
        promotions.GetPicture(package.GameIconUrl, file => promotions.GetPicture(package.MainGraphicUrl, _ =>
        {
            if (this == null || _shown != package) return;
            byte[] icon = promotions.IsPreloaded(package) ? file! : [];
            BgFrame.OrNull()?.Show(icon);
            Icon.Show(icon, isImage =>
            {
                if (_shown != package) return;
                Button.Object.Active = isImage;
                if (!isImage) SkipPackage();
            });
        }));
    }

    void OnButtonClicked()
    {
        if (_shown == null) return;
        var context = new InjectedCrossPromoContext(_shown, "_button", ShouldApplyCooldown: false, AllowCountdown: false);
        // When the window closes, the button is updated, because it must not promote a game that the player has just downloaded.
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.InjectedCrossPromo, context, _ => StartShowingCrossPromo());
    }
}
