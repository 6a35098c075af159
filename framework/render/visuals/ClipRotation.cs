namespace Framework;

/// <summary>
/// Draws only one part of the image on the same object: the part above a line that rotates around the centre of the image.
/// </summary>
public sealed class ClipRotation() : AImageEffect(Material.Clipped())
{
    /// <summary>The image is only visible above a line. This line rotates anticlockwise at this speed, in radians per second.</summary>
    public float RotationSpeed { get; set; }

    /// <summary>The present rotation of the line above which the image is visible, in radians.</summary>
    public float Rotation { get; set; }

    /// <summary>
    /// The height of the line before it is rotated, as a fraction of the image's height. The image is visible above the line.
    /// </summary>
    public float ClipY { get; set; }

    public override void Refresh()
    {
        if (Get<Image>() is { Sprite: { } sprite }) Material.Set("_TexcoordAtlas", sprite.ShareMap);
        Material["_ClipY"] = ClipY;
    }

    protected override void OnUpdate() => Material["_Rotation"] = Rotation = (Rotation + GetDeltaTime() * RotationSpeed) % MathF.Tau;
}
