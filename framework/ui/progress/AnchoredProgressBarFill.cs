using System.Numerics;

namespace Framework;

public enum BarFillDirection { LeftToRight, RightToLeft, BottomToTop, TopToBottom }

/// <summary>Fills a bar by resizing its object within the parent, so that a sprite's round ends keep their shape.</summary>
public sealed class AnchoredProgressBarFill : Component
{
    float _fillAmount;

    public BarFillDirection FillDirection { get; init; }
    public float PaddingLeft { get; init; }
    public float PaddingTop { get; init; }
    public float PaddingRight { get; init; }
    public float PaddingBottom { get; init; }

    /// <summary>The filled fraction of the bar. Values below 0 or above 1 are stored, but displayed as 0 or 1.</summary>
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
