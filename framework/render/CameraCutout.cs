using System.Numerics;

namespace Framework;

/// <summary>
/// Makes a camera draw only a part of its view into a part of the screen. The scale stays the same if both parts are equally large.
/// </summary>
public sealed class CameraCutout : Component
{
    (Vector2 Position, Vector2? Size) _snapshot;

    public required Camera Camera { get; set; }

    /// <summary>Whether to update the camera in each frame.</summary>
    public bool AutoUpdate { get; set; }

    /// <summary>The part of the camera's normal view to draw, as fractions of its size.</summary>
    public Area CameraCutoutRect { get; set; } = new(0, 0, 1, 1);

    /// <summary>The part of the screen to draw into, as fractions of its size.</summary>
    public Area ViewportCutoutRect { get; set; } = new(0, 0, 1, 1);

    protected override void OnCreated() => TakeSettingsSnapshot();

    protected override void OnFrame()
    {
        if (AutoUpdate) Apply();
    }

    public void TakeSettingsSnapshot() => _snapshot = (Camera.Position, Camera.Size);

    public void Apply()
    {
        var size = _snapshot.Size ?? Screen.Size;
        Camera.Viewport = ViewportCutoutRect;
        Camera.Size = CameraCutoutRect.Size * size;
        Camera.Position = _snapshot.Position + (CameraCutoutRect.Centre - Anchor.Centre) * size;
    }

    public void RestoreSettingsSnapshot() => (Camera.Position, Camera.Size, Camera.Viewport) = (_snapshot.Position, _snapshot.Size, new(0, 0, 1, 1));
}
