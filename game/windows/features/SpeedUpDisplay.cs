namespace Game;

/// <summary>A gauge that shows how much turbo time is left.</summary>
public sealed class SpeedUpDisplay : AViewBehaviour
{
    SpeedMultiplier _speedEffect = null!;
    int? _shownSeconds;

    public required Label TimeRemainingDisplay { get; init; }

    /// <summary>The time until nitro ends. Visible only while nitro is active.</summary>
    public required Label NitroTimeRemainingDisplay { get; init; }
    public required Image TimeRemainingBar { get; init; }

    /// <summary>A shine on the <see cref="TimeRemainingBar"/>, visible while turbo time is left.</summary>
    public required Image TimeRemainingLight { get; init; }

    /// <summary>
    /// The animator of the nitro bottle. Its parameter "Active" is true while turbo time is left, and "Nitro" while nitro is active.
    /// </summary>
    public required Animator BottleAnimator { get; init; }
    public required NitroDisplayController NitroDisplay { get; init; }

    /// <summary>The needle of the turbo gauge.</summary>
    public required SceneObject Arrow { get; init; }

    /// <summary>
    /// How much of the <see cref="TimeRemainingBar"/> is filled when no turbo time is left, from 0 to 1. <see cref="RangeMax"/> applies at
    /// the maximum turbo time.
    /// </summary>
    public float RangeMin { get; init; }
    public float RangeMax { get; init; } = 1;

    /// <summary>
    /// The needle's angle when no turbo time is left, in degrees. <see cref="ArrowRotationMax"/> is the angle for the maximum time.
    /// </summary>
    public float ArrowRotationMin { get; init; }
    public float ArrowRotationMax { get; init; } = 1;

    /// <summary>Whether nitro was active when the display was last updated. Out of date while its window is closed.</summary>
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

    /// <summary>Shows the remaining time of turbo and nitro. The texts change only once a second.</summary>
    void ShowTexts(double seconds)
    {
        NitroTimeRemainingDisplay.Enabled = NitroActive;
        if ((int)seconds == _shownSeconds) return;
        _shownSeconds = (int)seconds;
        TimeRemainingDisplay.Text = DateTimeHelper.TimeToIntervalDigital(seconds);
        NitroTimeRemainingDisplay.Text = DateTimeHelper.TimeToIntervalDigital(seconds - SpeedMultiplier.GetNitroThreshold());
    }
}

/// <summary>Marks the part of the turbo gauge in which the turbo is even faster, because nitro is active.</summary>
public sealed class NitroDisplayController : AAutoGameModeBehaviour
{
    public required Image NitroFillImage { get; init; }

    /// <summary>The lowest fill of the <see cref="NitroFillImage"/>, from 0 to 1. <see cref="RangeMax"/> is the highest one.</summary>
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
