using System.Numerics;

namespace Framework;

/// <summary>The direction in which the old and the new screen move during a swipe transition.</summary>
public enum SwipeDirection { Left, Right, Down, Up }

public enum SwipeMode { Arriving, Leaving }

/// <summary>Moves a screen during a swipe transition.</summary>
[OnComponents]
public interface ISwipeTransitionController
{
    SwipeDirection Direction { get; set; }
    SwipeMode Mode { get; set; }

    void PrepareAnimation();

    /// <param name="progress">The progress from 0 to 1.</param>
    void Animate(float progress);

    /// <summary>Moves the screen back to its normal position. Called even if the screen never moved.</summary>
    void CleanUpAfterAnimation();
}

public static class SwipeExtensions
{
    /// <summary>Returns the screen's offset from its normal position, as a fraction of its width and height.</summary>
    public static Vector2 OffsetAt(this ISwipeTransitionController screen, float progress)
    {
        float way = screen.Mode == SwipeMode.Leaving ? progress : progress - 1;
        return screen.Direction switch
        {
            SwipeDirection.Left => new(-way, 0),
            SwipeDirection.Right => new(way, 0),
            SwipeDirection.Down => new(0, -way),
            SwipeDirection.Up => new(0, way),
        };
    }
}

/// <summary>Moves a screen that has a camera of its own. The controls of the screen cannot be clicked during the movement.</summary>
public sealed class CameraSwipeTransitionController : Component, ISwipeTransitionController
{
    bool _isPrepared, _wasClickable;

    public SwipeDirection Direction { get; set; }
    public SwipeMode Mode { get; set; }
    public required CameraCutout Cutout { get; init; }
    public required Canvas RootCanvas { get; init; }

    public void PrepareAnimation()
    {
        _isPrepared = true;
        Cutout.TakeSettingsSnapshot();
        if (RootCanvas.Get<UiRaycaster>() is { } raycaster) (_wasClickable, raycaster.Enabled) = (raycaster.Enabled, false);
    }

    public void Animate(float progress)
    {
        var offset = this.OffsetAt(progress);
        Vector2 corner = Vector2.Max(offset, Vector2.Zero), end = Vector2.Min(offset + Vector2.One, Vector2.One);
        Cutout.ViewportCutoutRect = new(corner.X, corner.Y, end.X, end.Y);
        Cutout.CameraCutoutRect = new(corner.X - offset.X, corner.Y - offset.Y, end.X - offset.X, end.Y - offset.Y);
        Cutout.Apply();
    }

    public void CleanUpAfterAnimation()
    {
        if (!_isPrepared) return;
        _isPrepared = false;
        Cutout.RestoreSettingsSnapshot();
        if (RootCanvas.Get<UiRaycaster>() is { } raycaster) raycaster.Enabled = _wasClickable;
    }
}

/// <summary>Moves a screenshot of the screen. It is taken and shown by <see cref="PrepareAnimation"/>.</summary>
public sealed class ImageSwipeTransitionController(ScreenshotSettings settings) : ISwipeTransitionController
{
    ScreenCover? _cover;

    public SwipeDirection Direction { get; set; }
    public SwipeMode Mode { get; set; }

    public void PrepareAnimation() => _cover ??= ScreenCover.OfScreenshot(settings);

    public void Animate(float progress)
    {
        var offset = this.OffsetAt(progress);
        _cover!.Image.Object.Rect = Rect.Fill() with { AnchorMin = offset, AnchorMax = offset + Vector2.One };
    }

    public void CleanUpAfterAnimation()
    {
        _cover?.Remove();
        _cover = null;
    }
}
