using System.Numerics;

namespace Game;

/// <summary>
/// An object that moves to the right as a part of a scrolling landscape. Its position is measured from the right edge of the landscape, so
/// that it follows this edge when the window is resized.
/// </summary>
public sealed class ProceduralStripSection : Component
{
    public required Image Image { get; init; }

    /// <summary>
    /// Dispatched each time that this section is placed in the scrolling landscape. This can happen repeatedly, because sections are
    /// reused.
    /// </summary>
    public Signal SignalOnResetState { get; } = new();

    /// <summary>
    /// A factor for the speed of this section of the scrolling landscape. Code that changes the factor must reset it when
    /// <see cref="SignalOnResetState"/> is dispatched.
    /// </summary>
    public float SpeedMultiplier { get; set; } = 1;

    public float RightEdgePosition => Object.AnchoredPosition.X;
    public float Width => Object.SizeDelta.X;
    public float LeftEdgePosition => RightEdgePosition - Width;

    /// <summary>The anchors and the pivot that the template of each <see cref="ProceduralStripSection"/> must have.</summary>
    public static Rect TemplateRect => new(Anchor.Right, Anchor.Right, Anchor.Right, default, default);

    /// <param name="height">The vertical position of this section relative to the middle of its parent object; positive above the
    /// middle.</param>
    public void SetRightEdgePosition(float x, float height = 0) => Object.AnchoredPosition = new(x, height, 0);

    public void MoveRightBy(float distance) => Object.AnchoredPosition += new Vector3(SpeedMultiplier * distance, 0, 0);

    /// <param name="useSpritePivot">Whether the sprite is positioned vertically by its own pivot instead of its centre.</param>
    /// <param name="size">The new size of this object; null for the size of the sprite.</param>
    public void SetTexture(Sprite sprite, bool useSpritePivot = false, Vector2? size = null)
    {
        Image.Sprite = sprite;
        Object.SizeDelta = size ?? sprite.Size;
        Object.Pivot = useSpritePivot ? TemplateRect.Pivot with { Y = sprite.Pivot.Y / sprite.Size.Y } : TemplateRect.Pivot;
    }

    public void ResetState() => SignalOnResetState.Dispatch();
}
