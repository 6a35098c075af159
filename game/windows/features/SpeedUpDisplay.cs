namespace Game;

/// <summary>The gauge of the turbo's tank.</summary>
public sealed class SpeedUpDisplay : AViewBehaviour
{
    SpeedMultiplier _speedEffect = null!;
    int? _shownSeconds;

    public required Label TimeRemainingDisplay { get; init; }

    /// <summary>Of the nitro, while that is on.</summary>
    public required Label NitroTimeRemainingDisplay { get; init; }
    public required Image TimeRemainingBar { get; init; }

    /// <summary>Runs along the bar while there is time left.</summary>
    public required Image TimeRemainingLight { get; init; }

    /// <summary>With the flags "Active" and "Nitro".</summary>
    public required Animator BottleAnimator { get; init; }
    public required NitroDisplayController NitroDisplay { get; init; }

    /// <summary>The needle of the gauge.</summary>
    public required SceneObject Arrow { get; init; }

    /// <summary>How much of the bar shows an empty tank, and how much a full one.</summary>
    public float RangeMin { get; init; }
    public float RangeMax { get; init; } = 1;

    /// <summary>Where the needle points then, in degrees.</summary>
    public float ArrowRotationMin { get; init; }
    public float ArrowRotationMax { get; init; } = 1;

    /// <summary>As it was when the time was last shown, perhaps by a window that has closed since.</summary>
    public bool NitroActive { get; private set; }

    public void Prepare(SpeedMultiplier speedEffect)
    {
        _speedEffect = speedEffect;
        NitroDisplay.UpdateNitroFillImage();
    }

    public void UpdateTimeDisplay(double seconds)
    {
        float fraction = Math.Clamp((float)seconds / SpeedMultiplier.MaxDuration, 0, 1);
        TimeRemainingBar.Fill = TimeRemainingLight.Fill = float.Lerp(RangeMin, RangeMax, fraction);
        TimeRemainingLight.Object.Active = seconds > 0;
        Arrow.LocalAngles = new(0, 0, float.Lerp(ArrowRotationMin, ArrowRotationMax, fraction));

        NitroActive = _speedEffect.IsNitroActive;
        BottleAnimator.Set("Active", seconds > 0);
        BottleAnimator.Set("Nitro", NitroActive);
        ShowTexts(seconds);
    }

    /// <summary>Writes how long the turbo lasts. The texts change once a second.</summary>
    void ShowTexts(double seconds)
    {
        NitroTimeRemainingDisplay.Enabled = NitroActive;
        if ((int)seconds == _shownSeconds) return;
        _shownSeconds = (int)seconds;
        TimeRemainingDisplay.Text = DateTimeHelper.TimeToIntervalDigital(seconds);
        NitroTimeRemainingDisplay.Text = DateTimeHelper.TimeToIntervalDigital(seconds - SpeedMultiplier.GetNitroThreshold());
    }
}

/// <summary>Marks the part of the gauge in which nitro runs.</summary>
public sealed class NitroDisplayController : AAutoGameModeBehaviour
{
    public required Image NitroFillImage { get; init; }

    /// <inheritdoc cref="SpeedUpDisplay.RangeMin"/>
    public float RangeMin { get; init; }
    public float RangeMax { get; init; } = 1;

    public void UpdateNitroFillImage() => NitroFillImage.Fill =
        float.Lerp(RangeMax, RangeMin, Math.Clamp(SpeedMultiplier.GetNitroThreshold() / SpeedMultiplier.MaxDuration, 0, 1));

    protected override void OnGameModeLinked() => Subscribe(GameMode!.Economy.SignalOnShopUpgradePurchased, OnUpgradePurchased);

    void OnUpgradePurchased(UpgradeType type, int level)
    {
        if (type == UpgradeType.Nitro) UpdateNitroFillImage();
    }
}
