using System.Numerics;

namespace Framework;

/// <summary>Lets a camera draw a part of its view into a part of the screen, as large as ever.</summary>
public sealed class CameraCutout : Component
{
    (Vector2 Place, Vector2? Size) _usual;

    public required Camera Camera { get; set; }

    /// <summary>Whether it follows the camera in each frame by itself.</summary>
    public bool AutoUpdate { get; set; }

    /// <summary>In shares of the usual view.</summary>
    public Area CameraCutoutRect { get; set; } = new(0, 0, 1, 1);

    /// <summary>In shares of the screen.</summary>
    public Area ViewportCutoutRect { get; set; } = new(0, 0, 1, 1);

    protected override void OnCreated() => TakeSettingsSnapshot();

    protected override void OnFrame()
    {
        if (AutoUpdate) Apply();
    }

    public void TakeSettingsSnapshot() => _usual = (Camera.Position, Camera.Size);

    public void Apply()
    {
        var size = _usual.Size ?? Screen.Size;
        Camera.Viewport = ViewportCutoutRect;
        Camera.Size = CameraCutoutRect.Size * size;
        Camera.Position = _usual.Place + (CameraCutoutRect.Centre - Anchor.Centre) * size;
    }

    public void RestoreSettingsSnapshot() => (Camera.Position, Camera.Size, Camera.Viewport) = (_usual.Place, _usual.Size, new(0, 0, 1, 1));
}
