using System.Numerics;

namespace Game;

/// <summary>
/// Reserves space in a row of objects for the construction site of the next slot, as long as there are more slots to unlock.
/// </summary>
public sealed class NextSlotPlaceholderPadder : AAutoGameModeBehaviour
{
    const float Seconds = 0.5f;

    public float Width { get; init; } = 101.1202f;
    public required LayoutElement LayoutElement { get; init; }

    float WidthNow => GameMode!.Economy.GetNextSlotUnlockLvl(GameMode.SlotManager.Slots.Count) < 0 ? 0 : Width;

    protected override void OnGameModeLinked()
    {
        Subscribe(GameMode!.SlotManager.SignalOnSlotCountChanged, OnSlotCountChanged);
        Tweens.Kill(LayoutElement);
        SetWidth(WidthNow);
    }

    void OnSlotCountChanged()
    {
        Tweens.Kill(LayoutElement);
        Tween.To(() => LayoutElement.MinSize.X, SetWidth, WidthNow, Seconds).WithEase(Eases.InOutQuad).WithTarget(LayoutElement);
    }

    void SetWidth(float width) => LayoutElement.MinSize = new Vector2(width, LayoutElement.MinSize.Y);
}
