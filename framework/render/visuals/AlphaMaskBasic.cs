namespace Framework;

/// <summary>Draws the image on the same object through a mask, which moves across the image endlessly.</summary>
public sealed class AlphaMaskBasic() : AImageEffect(Material.Masked())
{
    /// <summary>
    /// The mask, which is as large as the image: the image is visible where the mask is bright. The mask's texture must be
    /// <see cref="Sampling.Repeating"/>, so that the mask still covers the whole image after it has moved.
    /// </summary>
    public required Sprite Mask { get; set; }

    /// <summary>The speed at which the mask moves to the left, in widths of the mask per second.</summary>
    public float OffsetXSpeed { get; set; }
    public float OffsetYSpeed { get; set; }

    /// <summary>The distance by which the mask is moved to the left, in widths of the mask.</summary>
    public float OffsetX { get; set; }
    public float OffsetY { get; set; }

    /// <summary>Whether to add the brightness of the image to what is drawn behind it.</summary>
    public bool BlendModeAdd { get; set; }

    public override void Refresh()
    {
        Material.SetPicture("_MainTex2", Mask);
        Material.SetBlendMode(BlendModeAdd ? BlendMode.Additive : BlendMode.Alpha);
    }

    protected override void OnUpdate()
    {
        Material["_OffestX"] = OffsetX = Next(OffsetX, OffsetXSpeed);
        Material["_OffestY"] = OffsetY = Next(OffsetY, OffsetYSpeed);
    }

    float Next(float offset, float speed)
    {
        offset += GetDeltaTime() * speed;
        return offset - MathF.Floor(offset);
    }
}
