using System.Numerics;

namespace Framework;

public enum BarFillDirection { LeftToRight, RightToLeft, BottomToTop, TopToBottom }

/// <summary>A fill that is resized in its parent by its anchors, so that its ends stay round.</summary>
public sealed class AnchoredProgressBarFill : Component
{
    float _fillAmount;

    public BarFillDirection FillDirection { get; init; }
    public float PaddingLeft { get; init; }
    public float PaddingTop { get; init; }
    public float PaddingRight { get; init; }
    public float PaddingBottom { get; init; }

    /// <summary>Kept as it was set; what is shown lies between 0 and 1.</summary>
    public float FillAmount
    {
        get => _fillAmount;
        set
        {
            _fillAmount = value;
            UpdateFill(Math.Clamp(value, 0, 1));
        }
    }

    void UpdateFill(float fill)
    {
        (Object.AnchorMin, Object.AnchorMax) = FillDirection switch
        {
            BarFillDirection.LeftToRight => (Vector2.Zero, new Vector2(fill, 1)),
            BarFillDirection.RightToLeft => (new Vector2(1 - fill, 0), Vector2.One),
            BarFillDirection.BottomToTop => (Vector2.Zero, new Vector2(1, fill)),
            BarFillDirection.TopToBottom => (new Vector2(0, 1 - fill), Vector2.One),
        };
        Object.OffsetMin = new(PaddingLeft, PaddingBottom);
        Object.OffsetMax = new(-PaddingRight, -PaddingTop);
    }
}
