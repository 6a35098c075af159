namespace Game;

/// <summary>Pictures that lie one over the other, as many as a unit needs.</summary>
/// <param name="lowest">The others are copies of the template beside it, made when a unit first needs them.</param>
public sealed class ImageLayers(Image lowest, Template<Image> template)
{
    readonly List<Image> _images = [lowest];

    /// <summary>Switches the layer on. They are asked for in their order.</summary>
    public Image this[int index]
    {
        get
        {
            if (index == _images.Count) _images.Add(template.Copy(lowest.Object.Parent));
            _images[index].Enabled = true;
            return _images[index];
        }
    }

    /// <summary>For a unit with fewer layers than the one before.</summary>
    public void DisableFrom(int count)
    {
        for (int i = count; i < _images.Count; i++) _images[i].Enabled = false;
    }
}
