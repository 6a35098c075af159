namespace Framework;

/// <summary>
/// Draws only one part of the image on the same object: the part above a line that rotates around the centre of the image.
/// </summary>
public sealed class ClipRotation() : AImageEffect(Material.Clipped())
{
    /// <summary>The speed at which the clipping line rotates, in radians per second, anticlockwise.</summary>
    public float RotationSpeed { get; set; }

    /// <summary>The present rotation of the clipping line, in radians.</summary>
    public float Rotation { get; set; }

    /// <summary>The height of the clipping line before it is rotated, as a fraction of the image's height.</summary>
    public float ClipY { get; set; }

    public override void Refresh()
    {
        if (Get<Image>() is { Sprite: { } sprite }) Material.Set("_TexcoordAtlas", sprite.ShareMap);
        Material["_ClipY"] = ClipY;
    }

    protected override void OnUpdate() => Material["_Rotation"] = Rotation = (Rotation + GetDeltaTime() * RotationSpeed) % MathF.Tau;
}
