using System.Numerics;

namespace Framework;

/// <summary>
/// Endlessly scrolls the sprite of the image on the same object. The sprite needs a texture of its own, which must be
/// <see cref="Sampling.Repeating"/>.
/// </summary>
public sealed class InfiniteMove() : AImageEffect(Material.Moving())
{
    /// <summary>The mask: the brighter it is, the more of the image is visible. Null shows all of it.</summary>
    public Sprite? Mask { get; set; }

    /// <summary>The speed at which the sprite moves to the left, in widths of the sprite per second.</summary>
    public float OffsetXSpeed { get; set; }
    public float OffsetYSpeed { get; set; }
    public float OffsetX { get; set; }
    public float OffsetY { get; set; }

    /// <summary>How many copies of the sprite fit into the image horizontally.</summary>
    public float ScaleX { get; set; } = 1;
    public float ScaleY { get; set; } = 1;
    public float Brightness { get; set; } = 1;

    /// <summary>When <see cref="OffsetX"/> passes the x of this vector, it jumps to the y. If x and y are equal, it never jumps.</summary>
    public Vector2 ZoneX { get; set; }
    public Vector2 ZoneY { get; set; }

    /// <summary>Whether to add the brightness of the image to what is drawn behind it.</summary>
    public bool BlendModeAdd { get; set; }

    public override void Refresh()
    {
        Material.SetPicture("_MainTex2", Mask);
        Material.SetBlendMode(BlendModeAdd ? BlendMode.Additive : BlendMode.Alpha);
    }

    protected override void OnUpdate()
    {
        OffsetX = Next(OffsetX, OffsetXSpeed, ZoneX);
        OffsetY = Next(OffsetY, OffsetYSpeed, ZoneY);
        Material["_Brightness"] = Brightness;
        Material.Set("_MainTex", new(OffsetX, OffsetY, ScaleX, ScaleY));
    }

    float Next(float offset, float speed, Vector2 zone)
    {
        offset += GetDeltaTime() * speed;
        return zone.X != zone.Y && (offset - zone.X) * speed > 0 ? zone.Y : offset;
    }
}
