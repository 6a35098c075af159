using System.Globalization;

namespace Game.Services.Ads;

/// <summary>Warns of the next advert in its last seconds.</summary>
public sealed class InterstitialCountdownDisplay : Component
{
    public required CanvasGroup CanvasGroup { private get; init; }
    public required Label CountdownNumberTxt { private get; init; }
    public int LastXSeconds { private get; init; } = 10;
    public float AlphaWhenActive { private get; init; } = 0.6f;

    protected override void OnStarted()
    {
        var manager = AGame.Service<InterstitialDisplayManager>();
        manager?.OnRemainingCooldownSecondsChanged.AddListener(SetCountdownNumber);
        SetCountdownNumber(manager?.Countdown ?? -1);
    }

    protected override void OnDestroyed() =>
        AGame.Service<InterstitialDisplayManager>()?.OnRemainingCooldownSecondsChanged.RemoveListener(SetCountdownNumber);

    void SetCountdownNumber(int seconds)
    {
        bool isNear = seconds > 0 && seconds <= LastXSeconds;
        CanvasGroup.Alpha = isNear ? AlphaWhenActive : 0;
        if (isNear) CountdownNumberTxt.Text = string.Create(CultureInfo.InvariantCulture, $"{seconds}s");
    }
}
