namespace Game;

/// <summary>Stands out while the player has free spins.</summary>
public sealed class LuckyWheelButton : AViewBehaviour
{
    public required Animator HighlightAnimator { get; init; }

    /// <summary>Only there at that time.</summary>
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
