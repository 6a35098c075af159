namespace Game;

/// <summary>
/// Passes the gloss of a paint to the shader of the graphic on the same object. A changed property has no effect until the graphic is
/// rebuilt.
/// </summary>
public sealed class UIColorizedEffect : Component, IMeshModifier
{
    public float Shininess { get; set; }
    public float Glossiness { get; set; }

    /// <summary>
    /// Controls how much the shader brightens areas that are neither light nor dark: 0 for the maximum, 1 for not at all.
    /// </summary>
    public float Divide { get; set; } = 1;

    public void ApplyMaterial(UnitMaterial material)
    {
        (Shininess, Glossiness, Divide) = (material.Shininess, material.Glossiness, 1 - material.MidtoneBoost);
        Get<Graphic>()?.Rebuild();
    }

    public void ModifyMesh(Span<MeshVertex> mesh)
    {
        foreach (ref var corner in mesh)
        {
            corner.Uv2 = new(Shininess, 1 - Glossiness, 0, 0);
            corner.Uv3 = new(0, 1 - Divide, 0, 0);
        }
    }
}
