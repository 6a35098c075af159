namespace Framework;

/// <summary>Shows the image on its object only as far as a mask lets it through that drifts over it without end.</summary>
public sealed class AlphaMaskBasic() : AImageEffect(Material.Masked())
{
    /// <summary>The brighter it is, the more is seen. It lies over the whole image and goes on beyond its own edges.</summary>
    public required Sprite Mask { get; set; }

    /// <summary>By how many of its widths the mask moves in a second.</summary>
    public float OffsetXSpeed { get; set; }
    public float OffsetYSpeed { get; set; }

    /// <summary>Where it is, in its own widths and heights.</summary>
    public float OffsetX { get; set; }
    public float OffsetY { get; set; }

    /// <summary>Adds the light of the image to what lies below.</summary>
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
