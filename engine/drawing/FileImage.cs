namespace Engine;

/// <summary>
/// Shows a picture file that is not part of the game, cropped to the object's area. The corners can be rounded. Animated files are played.
/// </summary>
public sealed class FileImage : Component
{
    const float PixelsPerUnit = 2;

    AnimatedTexture? _texture;

    /// <summary>The graphic that displays the picture file. It is transparent while no file is shown.</summary>
    public required TextureImage Image { private get; init; }
    public float Corner { private get; init; }

    /// <param name="then">Called when the file has been read, with true if it can be shown as a picture. Not called if this component was
    /// destroyed.</param>
    public void Show(byte[] file, Action<bool>? then = null)
    {
        var (size, corner) = (Object.Size * PixelsPerUnit, Corner * PixelsPerUnit);
        Run.Work(() =>
        {
            var texture = AnimatedTexture.Decode(file, (int)size.X, (int)size.Y, corner);
            Run.Post(() =>
            {
                if (this == null) return;
                Clear();
                Image.Texture = _texture = texture;
                Image.Color = texture == null ? Color.Clear : Color.White;
                then?.Invoke(texture != null);
            });
        });
    }

    public void Clear()
    {
        Image.Color = Color.Clear;
        Image.Texture = null;
        _texture?.Dispose();
        _texture = null;
    }

    protected internal override void OnDestroyed() => _texture?.Dispose();
}
