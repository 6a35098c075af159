using System.Globalization;

namespace Game;

/// <summary>
/// Counts down the last seconds before the next interstitial, and stays visible until the interstitial can interrupt the player.
/// </summary>
public sealed class InterstitialCountdownDisplay : Component
{
    bool _isNear;

    public required CanvasGroup CanvasGroup { get; init; }
    public required Label CountdownNumberTxt { get; init; }
    public int LastXSeconds { get; init; } = 10;
    public float AlphaWhenActive { get; init; } = 0.6f;

    protected override void OnCreated() => SetInitialState();

    protected override void OnStarted()
    {
        Subscribe(AGame.Service<InterstitialDisplayManager>()?.OnRemainingCooldownSecondsChanged, SetCountdownNumber);
        UpdateState();
    }

    /// <summary>Hides the countdown. It appears again in the last seconds before an interstitial.</summary>
    public void SetInitialState() => SetCountdownNumber(-1);

    /// <summary>Shows the current countdown of the <see cref="InterstitialDisplayManager"/>.</summary>
    public void UpdateState() => SetCountdownNumber(AGame.Service<InterstitialDisplayManager>()?.Countdown ?? -1);

    public void SetCountdownNumber(int seconds)
    {
        _isNear = seconds >= 0 && seconds <= LastXSeconds;
        if (_isNear) CountdownNumberTxt.Text = string.Create(CultureInfo.InvariantCulture, $"{seconds}s");
        OnFrame();
    }

    /// <summary>
    /// Updates the visibility each frame, because an interstitial can become available or unavailable during the countdown.
    /// </summary>
    protected override void OnFrame() => CanvasGroup.Alpha = _isNear && InterstitialDisplayManager.CanShowInterstitial ? AlphaWhenActive : 0;
}
