using System.Numerics;

namespace Framework;

/// <summary>Lets the sprite of the image on its object run through it without end. That sprite needs a texture of its own.</summary>
public sealed class InfiniteMove() : AImageEffect(Material.Moving())
{
    /// <summary>The brighter it is, the more is seen; none for all of it.</summary>
    public Sprite? Mask { get; set; }

    /// <summary>By how many of its widths the sprite moves in a second.</summary>
    public float OffsetXSpeed { get; set; }
    public float OffsetYSpeed { get; set; }
    public float OffsetX { get; set; }
    public float OffsetY { get; set; }

    /// <summary>How many sprites are seen beside and above one another.</summary>
    public float ScaleX { get; set; } = 1;
    public float ScaleY { get; set; } = 1;
    public float Brightness { get; set; } = 1;

    /// <summary>Behind X the way begins again at Y. Where both are the same it never does.</summary>
    public Vector2 ZoneX { get; set; }
    public Vector2 ZoneY { get; set; }

    /// <summary>Adds the light of the image to what lies below.</summary>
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
