namespace Game;

/// <summary>Highlights the button of the lucky wheel while the player can spin the wheel for a video.</summary>
public sealed class LuckyWheelButton : AViewBehaviour
{
    public required Animator HighlightAnimator { get; init; }

    /// <summary>Objects that are only active while the player can spin the wheel for a video.</summary>
    public IReadOnlyList<SceneObject> HighlightObjects { get; init; } = [];

    protected override void OnShow()
    {
        Subscribe(LuckyWheel.AdsPerDay.SignalOnValueChanged, OnLimitChanged);
        OnLimitChanged();
    }

    void OnLimitChanged()
    {
        HighlightAnimator.Enabled = LuckyWheel.AdsPerDay.CurrentValue > 0;
        foreach (var highlight in HighlightObjects) highlight.Active = HighlightAnimator.Enabled;
    }
}
