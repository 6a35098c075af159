namespace Game;

/// <summary>Lights up the level of a unit that is new or was just held. One on the board at a time.</summary>
public sealed class FadingLevelText : Component
{
    const float FadeInDuration = 0.1f, HoldDuration = 2, FadeOutDuration = 1;

    static readonly PerRun<Signal<FadingLevelText>> LevelShowTriggered = new(() => new());

    public required CanvasGroup CanvasGroup { get; init; }
    public required SlotUnitController Unit { get; init; }

    protected override void OnCreated()
    {
        Hear(SlotDragEvents.OnPreDragEnd, OnAnySlotPreDragEnd);
        Hear(Unit.SignalOnSkinLinked, PlayFadeSequence);
        Hear(LevelShowTriggered.Value, OnLevelShowTriggered);
    }

    void OnAnySlotPreDragEnd(SlotController slot, PointerEvent e)
    {
        if (slot.Content == Unit) PlayFadeSequence();
    }

    void PlayFadeSequence()
    {
        LevelShowTriggered.Value.Dispatch(this);
        Tweens.Kill(CanvasGroup);
        new TweenSequence()
            .Append(CanvasGroup.TweenAlpha(1, FadeInDuration).By(Eases.InOutCubic))
            .Interval(HoldDuration)
            .Append(CanvasGroup.TweenAlpha(0, FadeOutDuration).By(Eases.InOutCubic))
            .For(CanvasGroup);
    }

    void OnLevelShowTriggered(FadingLevelText shown)
    {
        if (shown == this) return;
        Tweens.Kill(CanvasGroup);
        if (CanvasGroup.Alpha > 0) CanvasGroup.TweenAlpha(0, FadeOutDuration).By(Eases.InOutCubic);
    }
}
