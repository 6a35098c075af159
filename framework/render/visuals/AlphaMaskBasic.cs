namespace Framework;

/// <summary>Draws the image on the same object through a mask, which moves across the image endlessly.</summary>
public sealed class AlphaMaskBasic() : AImageEffect(Material.Masked())
{
    /// <summary>
    /// The mask: the brighter it is, the more of the image is visible. It covers the whole image and is repeated at its edges.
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
