namespace Game;

/// <summary>A stack of images that grows to as many layers as a unit needs.</summary>
/// <param name="lowest">The bottom layer. All other layers are copies of the template, which are created on demand.</param>
public sealed class ImageLayers(Image lowest, Template<Image> template)
{
    readonly List<Image> _images = [lowest];

    /// <summary>Returns a layer and enables it. Layers must be requested in ascending order, without gaps.</summary>
    public Image this[int index]
    {
        get
        {
            if (index == _images.Count) _images.Add(template.Copy(lowest.Object.Parent));
            _images[index].Enabled = true;
            return _images[index];
        }
    }

    /// <summary>
    /// Disables the layer with the index <paramref name="first"/> and all layers above it, which the previous unit may have needed.
    /// </summary>
    public void DisableFrom(int first)
    {
        for (int i = first; i < _images.Count; i++) _images[i].Enabled = false;
    }
}
