using System.Numerics;

namespace Framework;

/// <summary>Shows what the <see cref="ModelRenderer"/> on its object stands for.</summary>
public class CanvasSceneMeshProvider : ACanvasMeshProvider
{
    Material? _given;

    /// <summary>That of the renderer, also when it is set.</summary>
    public override Material? Material
    {
        get => Object == null ? _given : Get<ModelRenderer>()?.SharedMaterial;
        set
        {
            _given = value;
            if (Object != null) Give();
        }
    }

    protected override Sprite? MainTexture => Renderer.Picture ?? base.MainTexture;
    protected override Color DrawColor => Renderer.Color ?? base.DrawColor;
    protected ModelRenderer Renderer => Get<ModelRenderer>()!;
    private protected virtual Model? Mesh => Get<ModelFilter>()?.ShownModel;

    protected override void OnCreated()
    {
        if (_given is not null) Give();
    }

    void Give()
    {
        if (Get<ModelRenderer>() is { } renderer) renderer.SharedMaterial = _given;
    }

    protected internal override void OnPopulateMesh(Mesh builder, in Matrix4x4 transformation, Color tint, float pixel)
    {
        if (Get<ModelRenderer>() is { IsActiveAndEnabled: true } && Mesh is { } mesh) AddMesh(builder, mesh, transformation, tint, pixel);
    }
}

/// <summary>Shows a skinned model that stands in a scene.</summary>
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
