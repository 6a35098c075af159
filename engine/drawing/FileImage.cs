namespace Engine;

/// <summary>Shows a picture file that did not come with the game, moving or not: cut to the shape of its area, with round corners.</summary>
public sealed class FileImage : Component
{
    const float PixelsPerUnit = 2;

    AnimatedTexture? _texture;

    /// <summary>Clear as long as there is nothing to show.</summary>
    public required TextureImage Image { private get; init; }
    public float Corner { private get; init; }

    /// <param name="then">Hears whether it is a picture.</param>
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
