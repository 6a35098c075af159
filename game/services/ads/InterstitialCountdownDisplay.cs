using System.Globalization;

namespace Game;

/// <summary>Warns of the next advert in its last seconds, and stays while that one waits for a good moment.</summary>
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

    /// <summary>Nothing is seen until an advert is near.</summary>
    public void SetInitialState() => SetCountdownNumber(-1);

    /// <summary>Shows what is counted now.</summary>
    public void UpdateState() => SetCountdownNumber(AGame.Service<InterstitialDisplayManager>()?.Countdown ?? -1);

    public void SetCountdownNumber(int seconds)
    {
        _isNear = seconds >= 0 && seconds <= LastXSeconds;
        if (_isNear) CountdownNumberTxt.Text = string.Create(CultureInfo.InvariantCulture, $"{seconds}s");
        OnFrame();
    }

    /// <summary>The advert may arrive late, or be gone before its time.</summary>
    protected override void OnFrame() => CanvasGroup.Alpha = _isNear && InterstitialDisplayManager.CanShowInterstitial ? AlphaWhenActive : 0;
}
