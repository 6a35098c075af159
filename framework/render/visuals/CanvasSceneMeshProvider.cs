using System.Numerics;

namespace Framework;

/// <summary>
/// Provides a <see cref="CanvasMeshRenderer"/> with the model that the <see cref="ModelRenderer"/> on the same object draws.
/// </summary>
public class CanvasSceneMeshProvider : ACanvasMeshProvider
{
    Material? _assignedMaterial;

    /// <summary>The material of the <see cref="ModelRenderer"/> on the same object.</summary>
    public override Material? Material
    {
        get => Object == null ? _assignedMaterial : Get<ModelRenderer>()?.SharedMaterial;
        set
        {
            _assignedMaterial = value;
            if (Object != null) ApplyToRenderer();
        }
    }

    protected override Sprite? MainTexture => Renderer.Picture ?? base.MainTexture;
    protected override Color DrawColor => Renderer.Color ?? base.DrawColor;
    protected ModelRenderer Renderer => Get<ModelRenderer>()!;
    private protected virtual Model? Mesh => Get<ModelFilter>()?.ShownModel;

    protected override void OnCreated()
    {
        if (_assignedMaterial is not null) ApplyToRenderer();
    }

    void ApplyToRenderer()
    {
        if (Get<ModelRenderer>() is { } renderer) renderer.SharedMaterial = _assignedMaterial;
    }

    protected internal override void OnPopulateMesh(Mesh builder, in Matrix4x4 transformation, Color tint, float pixel)
    {
        if (Get<ModelRenderer>() is { IsActiveAndEnabled: true } && Mesh is { } mesh) AddMesh(builder, mesh, transformation, tint, pixel);
    }
}

/// <summary>
/// Provides a <see cref="CanvasMeshRenderer"/> with the deformed model of the <see cref="SkinnedModelRenderer"/> on the same object.
/// </summary>
public sealed class CanvasSkinnedMeshProvider : CanvasSceneMeshProvider
{
    static readonly PerRun<Model> TempMesh = new(static () => new() { IsResult = true });

    private protected override Model Mesh
    {
        get
        {
            ((SkinnedModelRenderer)Renderer).Bake(TempMesh.Value);
            return TempMesh.Value;
        }
    }
}
