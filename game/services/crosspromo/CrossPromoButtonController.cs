using System.Globalization;

namespace Game;

public sealed record CrossPromoButtonConfig
{
    [Within(1)] public float ExposureSeconds { get; init; } = 60;
    [Within(0)] public float CooldownSeconds { get; init; } = 120;
}

/// <summary>A button of the main mode for another title. Where clips are shown, it stays away.</summary>
public sealed class CrossPromoButtonController : ACrossPromoRotation
{
    static readonly RemoteConfigField<CrossPromoButtonConfig> Config = new("cross_promo_button", new());

    InjectedAdCrossPromotionResourcePackage? _shown;

    /// <summary>Stands below this component.</summary>
    public required Button Button { get; init; }
    public required FileImage Icon { get; init; }

    /// <summary>The same icon behind it, if the button has one.</summary>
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
        if (GameMode is { IsMainGameMode: true } && Titles is { CrossPromotionResourcePackages.Count: > 0 }) Step();
    }

    /// <summary>As soon as its pictures are there, also that of its window. Without them the next title has its turn.</summary>
    public override void ShowPackage(InjectedAdCrossPromotionResourcePackage? package, bool isNew)
    {
        _shown = package;
        Button.Object.Active = false;
        if (package == null) return;
        Reward.Object.Active = CrossPromotionManager.IsRewarded(package);
        Reward.Text = string.Create(CultureInfo.InvariantCulture, $"+{package.RewardCurrencyAmount}");
        var titles = Titles!;
        titles.GetPicture(package.GameIconUrl, file => titles.GetPicture(package.MainGraphicUrl, _ =>
        {
            if (this == null || _shown != package) return;
            byte[] icon = titles.IsPreloaded(package) ? file! : [];
            BgFrame.OrNull()?.Show(icon);
            Icon.Show(icon, isPicture =>
            {
                if (_shown != package) return;
                Button.Object.Active = isPicture;
                if (!isPicture) PassOn();
            });
        }));
    }

    void OnButtonClicked()
    {
        if (_shown == null) return;
        var context = new InjectedCrossPromoContext(_shown, "_button", ShouldApplyCooldown: false, AllowCountdown: false);
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.InjectedCrossPromo, context, _ => StartShowingCrossPromo()); // it may have been fetched
    }
}
