namespace Framework;

/// <summary>Shows the image on its object only above a line that turns round its middle.</summary>
public sealed class ClipRotation() : AImageEffect(Material.Clipped())
{
    /// <summary>Radians a second, against the clock.</summary>
    public float RotationSpeed { get; set; }

    /// <summary>How far the line has turned by now.</summary>
    public float Rotation { get; set; }

    /// <summary>Where the line begins, as a share of the height.</summary>
    public float ClipY { get; set; }

    public override void Refresh()
    {
        if (Get<Image>() is { Sprite: { } sprite }) Material.Set("_TexcoordAtlas", sprite.ShareMap);
        Material["_ClipY"] = ClipY;
    }

    protected override void OnUpdate() => Material["_Rotation"] = Rotation = (Rotation + GetDeltaTime() * RotationSpeed) % MathF.Tau;
}
