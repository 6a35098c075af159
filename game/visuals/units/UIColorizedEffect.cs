namespace Game;

/// <summary>Tells the shader how the lacquer of the graphic on its object shines. What is set alone is seen when that is next rebuilt.</summary>
public sealed class UIColorizedEffect : Component, IMeshModifier
{
    public float Shininess { get; set; }
    public float Glossiness { get; set; }

    /// <summary>1 is no boost of the midtones, 0 the full one.</summary>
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
