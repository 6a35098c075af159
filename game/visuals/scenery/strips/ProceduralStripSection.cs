using System.Numerics;

namespace Game;

/// <summary>
/// One thing that drifts through a band. Places count from the right end of the band, where things leave it: in a window that grows,
/// what has left stays out of sight, and room comes only where new things do.
/// </summary>
public sealed class ProceduralStripSection : Component
{
    public required Image Image { get; init; }

    /// <summary>The section enters the band once more.</summary>
    public Signal SignalOnResetState { get; } = new();

    /// <summary>For others to hold it up, until it is reset.</summary>
    public float SpeedMultiplier { get; set; } = 1;

    public float RightEdgePosition => Object.AnchoredPosition.X;
    public float Width => Object.SizeDelta.X;
    public float LeftEdgePosition => RightEdgePosition - Width;

    /// <summary>How a template has to stand in its band.</summary>
    public static Rect Place => new(Anchor.Right, Anchor.Right, Anchor.Right, default, default);

    /// <param name="height">From the middle of the band.</param>
    public void SetRightEdgePosition(float x, float height = 0) => Object.AnchoredPosition = new(x, height, 0);

    public void MoveRightBy(float distance) => Object.AnchoredPosition += new Vector3(SpeedMultiplier * distance, 0, 0);

    /// <param name="useSpritePivot">The sprite's own point comes to the height of the section, else its middle.</param>
    /// <param name="size">None for that of the sprite.</param>
    public void SetTexture(Sprite sprite, bool useSpritePivot = false, Vector2? size = null)
    {
        Image.Sprite = sprite;
        Object.SizeDelta = size ?? sprite.Size;
        Object.Pivot = useSpritePivot ? Place.Pivot with { Y = sprite.Pivot.Y / sprite.Size.Y } : Place.Pivot;
    }

    public void ResetState() => SignalOnResetState.Dispatch();
}
