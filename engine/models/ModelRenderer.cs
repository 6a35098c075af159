namespace Engine;

/// <summary>Says what the model on its object looks like. Others may share the material.</summary>
public class ModelRenderer : Component
{
    public Material? SharedMaterial { get; set; }

    /// <summary>Of this one alone, in place of those of the material.</summary>
    public Color? Color { get; set; }
    public Sprite? Picture { get; set; }
}
