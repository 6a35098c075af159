using System.Numerics;

namespace Framework;

/// <summary>
/// Stretches the image on the same object over the camera's part of the screen. The object must be a direct child of a
/// <see cref="CanvasScalerCustom"/>.
/// </summary>
public sealed class ScaleImageFullscreen : Component
{
    /// <summary>
    /// Whether the image leaves out the strips at the top and at the bottom of the screen that the canvas does not cover.
    /// </summary>
    public bool EnabledCanvasShift { get; set; }

    /// <summary>Whether to update the size of the image in each frame.</summary>
    public bool AutoUpdate { get; set; } = true;

    protected override void OnCreated() => Refresh();

    protected override void OnFrame()
    {
        if (AutoUpdate) Refresh();
    }

    public void Refresh()
    {
        if (Get<Image>() is not { } image || GetComponentInParent<CanvasScalerCustom>() is not { } scaler) return;
        var (scale, screen) = (scaler.CanvasScale, scaler.ScreenSize);
        var (bottom, top) = EnabledCanvasShift ? (scaler.Settings.ShiftYBottom, scaler.Settings.ShiftYTop) : default;
        var size = image.Sprite?.Size ?? screen;
        Object.Rect = Rect.Centre(size.X, size.Y);
        Object.LocalPosition = new(0, ((bottom - top) / 2 - scaler.ShiftY) / scale.Y, 0);
        Object.LocalScale = new((screen - new Vector2(0, bottom + top)) / size / scale, 1);
    }
}
