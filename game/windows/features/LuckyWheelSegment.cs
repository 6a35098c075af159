namespace Game;

/// <summary>One prize on its part of the wheel.</summary>
public sealed class LuckyWheelSegment : Component
{
    public const float GlowSeconds = 1;

    /// <summary>Both are filled radially from the bottom.</summary>
    public required Image SegmentImage { get; init; }
    public required Image WinGlowImage { get; init; }

    /// <summary>In the middle of the wheel. What stands upright on it comes to stand in the middle of the segment.</summary>
    public required SceneObject RewardRotationAnchor { get; init; }
    public required RewardDisplay RewardDisplay { get; init; }

    /// <summary>Behind the prize, from the moment when it is won.</summary>
    public required SceneObject WinLight { get; init; }

    /// <summary>Of so many, the first one at the bottom and the others anticlockwise.</summary>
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
        Object.Index = Object.Parent!.ChildCount; // the light falls on its neighbours
        WinGlowImage.SetAlpha(0);
        WinGlowImage.TweenAlpha(1, GlowSeconds).WithEase(Eases.Flash(6));
    }
}
