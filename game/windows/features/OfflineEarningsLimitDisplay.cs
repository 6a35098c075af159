namespace Game;

/// <summary>Shows how long the player was away, and the time after which nothing more is earned.</summary>
public sealed class OfflineEarningsLimitDisplay : AViewBehaviour
{
    public required AnchoredProgressBarFill ProgressBar { get; init; }
    public required Label OfflineDurationText { get; init; }

    protected override void OnShow()
    {
        base.OnShow();
        var window = Object.GetComponentInParent<OfflineEarningsWindowController>();
        Object.Active = window?.Context != null;
        if (Object.Active) Initialize(window!);
    }

    /// <param name="window">The open window for offline earnings. It provides the length of the player's absence, and the easing of the
    /// progress bar that shows this length.</param>
    public void Initialize(OfflineEarningsWindowController window)
    {
        var context = window.Context!;
        bool isLimited = context.LimitSeconds < double.MaxValue;
        double limit = isLimited ? context.LimitSeconds : context.GameMode.Economy.EconomyDefinition.OfflineEarnings[^1].ToSeconds;
        double seconds = Math.Min(context.OfflineDurationSeconds, limit);
        Tween.To(() => 0, fill => ProgressBar.FillAmount = fill, (float)(seconds / limit), window.EaseDuration)
            .WithTarget(this).WithEase(window.EaseCurve);
        string whole = DateTimeHelper.TimeToStringRelevantValues(limit), away = DateTimeHelper.TimeToStringHighest2(seconds);
        if (seconds == limit) away = isLimited ? away + " (MAX)" : whole;
        OfflineDurationText.Text = $"{away} / {whole}";
    }
}
