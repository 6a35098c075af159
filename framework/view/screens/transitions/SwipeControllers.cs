using System.Numerics;

namespace Framework;

/// <summary>Shows a screen on its way.</summary>
[OnComponents]
public interface ISwipeTransitionController
{
    void PrepareAnimation();

    /// <param name="offset">From its usual place, in widths and heights of the screen.</param>
    void Animate(Vector2 offset);

    /// <summary>Puts the screen back in its place. Called even when it never moved.</summary>
    void CleanUpAfterAnimation();
}

/// <summary>Moves a living screen, which is shown by a camera of its own. Meanwhile nobody can press anything on it.</summary>
public sealed class CameraSwipeTransitionController : Component, ISwipeTransitionController
{
    bool _isPrepared, _wasOpen;

    public required CameraCutout Cutout { get; init; }
    public required Canvas RootCanvas { get; init; }

    public void PrepareAnimation()
    {
        _isPrepared = true;
        Cutout.TakeSettingsSnapshot();
        if (RootCanvas.Get<UiRaycaster>() is { } raycaster) (_wasOpen, raycaster.Enabled) = (raycaster.Enabled, false);
    }

    public void Animate(Vector2 offset)
    {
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
        if (RootCanvas.Get<UiRaycaster>() is { } raycaster) raycaster.Enabled = _wasOpen;
    }
}

/// <summary>Moves a picture of the screen, which is taken and shown at once.</summary>
sealed class ImageSwipeTransitionController(ScreenshotSettings settings) : ISwipeTransitionController
{
    readonly ScreenCover _cover = ScreenCover.OfScreenshot(settings);

    public void PrepareAnimation() { }

    public void Animate(Vector2 offset) => _cover.Image.Object.Rect = Rect.Fill() with { AnchorMin = offset, AnchorMax = offset + Vector2.One };

    public void CleanUpAfterAnimation() => _cover.Remove();
}
