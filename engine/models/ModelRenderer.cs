namespace Engine;

/// <summary>Defines the appearance of the model on the same object. Several renderers may share a material.</summary>
public class ModelRenderer : Component
{
    public Material? SharedMaterial { get; set; }

    /// <summary>The colour by which the colours of this model are multiplied; null for no change.</summary>
    public Color? Color { get; set; }

    /// <summary>The sprite that is the texture of this model; null to use the <see cref="Material.Picture"/> of its material.</summary>
    public Sprite? Picture { get; set; }
}
