namespace Framework;

/// <summary>
/// Cuts the image on the same object along a straight line, and draws only one of the two parts. The line rotates around the centre of the
/// image.
/// </summary>
public sealed class ClipRotation() : AImageEffect(Material.Clipped())
{
    /// <summary>
    /// How fast the line between the visible and the hidden part of the image rotates, in radians per second anticlockwise.
    /// </summary>
    public float RotationSpeed { get; set; }

    /// <summary>
    /// The current angle of the line that cuts the image, in radians. At 0, the line is horizontal, and the part above it is visible.
    /// </summary>
    public float Rotation { get; set; }

    /// <summary>
    /// The height below which the image is hidden, from 0 (lower edge) to 1 (upper edge), before <see cref="Rotation"/> is applied.
    /// </summary>
    public float ClipY { get; set; }

    public override void Refresh()
    {
        if (Get<Image>() is { Sprite: { } sprite }) Material.Set("_TexcoordAtlas", sprite.ShareMap);
        Material["_ClipY"] = ClipY;
    }

    protected override void OnUpdate() => Material["_Rotation"] = Rotation = (Rotation + GetDeltaTime() * RotationSpeed) % MathF.Tau;
}
