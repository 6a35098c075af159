namespace Game;

/// <summary>Highlights the level of a unit that is new or was just dragged, and ends the highlight of other units.</summary>
public sealed class FadingLevelText : Component
{
    static readonly PerRun<Signal<FadingLevelText>> LevelShowTriggered = new(() => new());

    /// <summary>Dispatched when the level of a unit starts to be highlighted.</summary>
    public static Signal<FadingLevelText> SignalOnLevelShowTriggered => LevelShowTriggered.Value;

    public required CanvasGroup CanvasGroup { get; init; }
    public required SlotUnitController Unit { get; init; }
    public float FadeInDuration { get; init; } = 0.1f;
    public float HoldDuration { get; init; } = 2;
    public float FadeOutDuration { get; init; } = 1;

    protected override void OnCreated()
    {
        Subscribe(SlotDragEvents.OnPreDragEnd, OnAnySlotPreDragEnd);
        Subscribe(Unit.SignalOnSkinLinked, PlayFadeSequence);
        Subscribe(SignalOnLevelShowTriggered, OnLevelShowTriggered);
    }

    void OnAnySlotPreDragEnd(SlotController slot, PointerEvent e)
    {
        if (slot.Content == Unit) PlayFadeSequence();
    }

    public void PlayFadeSequence()
    {
        SignalOnLevelShowTriggered.Dispatch(this);
        Tweens.Kill(CanvasGroup);
        new TweenSequence()
            .Append(CanvasGroup.TweenAlpha(1, FadeInDuration).WithEase(Eases.InOutCubic))
            .Interval(HoldDuration)
            .Append(CanvasGroup.TweenAlpha(0, FadeOutDuration).WithEase(Eases.InOutCubic))
            .WithTarget(CanvasGroup);
    }

    void OnLevelShowTriggered(FadingLevelText shown)
    {
        if (shown != this) FadeOutImmediately();
    }

    /// <summary>Starts to fade out the highlight of the unit's level now, even if <see cref="HoldDuration"/> is not over.</summary>
    public void FadeOutImmediately()
    {
        Tweens.Kill(CanvasGroup);
        if (CanvasGroup.Alpha > 0) CanvasGroup.TweenAlpha(0, FadeOutDuration).WithEase(Eases.InOutCubic);
    }

    /// <summary>Sets the opacity of the highlight behind the unit's level, and stops its current fade.</summary>
    public void SetAlpha(float alpha)
    {
        Tweens.Kill(CanvasGroup);
        CanvasGroup.Alpha = alpha;
    }
}
