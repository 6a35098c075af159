namespace Game;

/// <summary>A segment of the lucky wheel, with its prize.</summary>
public sealed class LuckyWheelSegment : Component
{
    public const float GlowSeconds = 1;

    /// <summary>
    /// The coloured area of this segment of the lucky wheel. Like <see cref="WinGlowImage"/>, it must be an image that is filled radially
    /// from the bottom.
    /// </summary>
    public required Image SegmentImage { get; init; }
    public required Image WinGlowImage { get; init; }

    /// <summary>Rotates the prize around the centre of the wheel, into the middle of the segment.</summary>
    public required SceneObject RewardRotationAnchor { get; init; }
    public required RewardDisplay RewardDisplay { get; init; }

    /// <summary>A light behind the prize, switched on when the prize is won.</summary>
    public required SceneObject WinLight { get; init; }

    /// <summary>
    /// Sets the segment's colour, size and angle. The first segment is at the bottom of the wheel, the others follow anticlockwise.
    /// </summary>
    public void Initialize(int index, int count, Color color)
    {
        float angle = 360f / count;
        Object.LocalAngles = new(0, 0, index * angle);
        RewardRotationAnchor.LocalAngles = new(0, 0, 180 - angle / 2);
        SegmentImage.Fill = WinGlowImage.Fill = 1f / count;
        SegmentImage.Color = color;
    }

    public void DisplayReward(RewardInstance reward)
    {
        Tweens.Kill(WinGlowImage);
        WinGlowImage.Enabled = WinLight.Active = false;
        RewardDisplay.LinkData(reward);
    }

    public void PlayWinGlowAnim()
    {
        WinGlowImage.Enabled = WinLight.Active = true;
        Object.Index = Object.Parent!.ChildCount; // drawn above the other segments, because the light behind the prize extends over them
        WinGlowImage.SetAlpha(0);
        WinGlowImage.TweenAlpha(1, GlowSeconds).WithEase(Eases.Flash(6));
    }
}
