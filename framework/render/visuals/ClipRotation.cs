namespace Framework;

/// <summary>
/// Cuts the image on the same object along a straight line, and draws only one of the two parts. The line rotates around the centre of the
/// image.
/// </summary>
public sealed class ClipRotation() : AImageEffect(Material.Clipped())
{
    /// <summary>The speed at which the line that cuts the image rotates anticlockwise, in radians per second.</summary>
    public float RotationSpeed { get; set; }

    /// <summary>
    /// The current angle of the line that cuts the image, in radians. At 0, the line is horizontal, and the part above it is visible.
    /// </summary>
    public float Rotation { get; set; }

    /// <summary>
    /// The position of the line that cuts the image while <see cref="Rotation"/> is 0: from 0 at the lower edge of the image to 1 at the
    /// upper edge. The part above the line is then visible.
    /// </summary>
    public float ClipY { get; set; }

    public override void Refresh()
    {
        if (Get<Image>() is { Sprite: { } sprite }) Material.Set("_TexcoordAtlas", sprite.ShareMap);
        Material["_ClipY"] = ClipY;
    }

    protected override void OnUpdate() => Material["_Rotation"] = Rotation = (Rotation + GetDeltaTime() * RotationSpeed) % MathF.Tau;
}
