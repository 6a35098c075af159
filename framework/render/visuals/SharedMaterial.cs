namespace Framework;

/// <summary>A shared material for each blend mode. Graphics can only share a draw call if they have the same material.</summary>
public static class SharedMaterial
{
    public static readonly Material NO_ALPHA = Of(BlendMode.NoAlpha), ALPHA = Material.Sprite, ADDITIVE = Of(BlendMode.Additive),
        MULTIPLY = Of(BlendMode.Multiply), OVERLAY = Of(BlendMode.Overlay);

    public static Material GetFast(BlendMode mode) => mode switch
    {
        BlendMode.NoAlpha => NO_ALPHA,
        BlendMode.Alpha => ALPHA,
        BlendMode.Additive => ADDITIVE,
        BlendMode.Multiply => MULTIPLY,
        BlendMode.Overlay => OVERLAY,
    };

    static Material Of(BlendMode mode)
    {
        var material = Material.Sprite.Copy();
        material.SetBlendMode(mode);
        return material;
    }
}
