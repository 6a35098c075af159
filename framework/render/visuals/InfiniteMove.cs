using System.Numerics;

namespace Framework;

/// <summary>Lets the sprite of the image on its object run through it without end. That sprite needs a texture of its own.</summary>
public sealed class InfiniteMove() : AImageEffect(Material.Moving())
{
    /// <summary>The brighter it is, the more is seen; none for all of it.</summary>
    public Sprite? Mask { get; init; }

    /// <summary>By how many of its widths the sprite moves in a second.</summary>
    public float OffsetXSpeed { get; init; }
    public float OffsetYSpeed { get; init; }
    public float OffsetX { get; set; }
    public float OffsetY { get; set; }

    /// <summary>How many sprites are seen beside and above one another.</summary>
    public float ScaleX { get; init; } = 1;
    public float ScaleY { get; init; } = 1;
    public float Brightness { get; init; } = 1;

    /// <summary>Behind X the way begins again at Y. Where both are the same it never does.</summary>
    public Vector2 ZoneX { get; init; }
    public Vector2 ZoneY { get; init; }

    /// <summary>Adds the light of the image to what lies below.</summary>
    public bool BlendModeAdd { get; init; }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Material.SetPicture("_MainTex2", Mask);
        Material.SetBlendMode(BlendModeAdd ? BlendMode.Additive : BlendMode.Alpha);
    }

    protected override void OnFrame()
    {
        OffsetX = Next(OffsetX, OffsetXSpeed, ZoneX);
        OffsetY = Next(OffsetY, OffsetYSpeed, ZoneY);
        Material["_Brightness"] = Brightness;
        Material.Set("_MainTex", new(OffsetX, OffsetY, ScaleX, ScaleY));
    }

    static float Next(float offset, float speed, Vector2 zone)
    {
        offset += Run.Clock.Delta * speed;
        return zone.X != zone.Y && (offset - zone.X) * speed > 0 ? zone.Y : offset;
    }
}
