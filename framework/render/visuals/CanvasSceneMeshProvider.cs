using System.Numerics;
using Engine;

namespace Framework.Render.Visuals;

/// <summary>Shows what the <see cref="ModelRenderer"/> on its object stands for.</summary>
public sealed class CanvasSceneMeshProvider : ACanvasMeshProvider
{
    protected internal override void OnPopulateMesh(Mesh builder, in Matrix4x4 transformation, Color tint, float pixel)
    {
        if (Get<ModelRenderer>() is not { IsActiveAndEnabled: true } renderer || Get<ModelFilter>()?.SharedModel is not { } mesh) return;
        var material = renderer.SharedMaterial;
        AddMesh(builder, mesh, material, renderer.Picture ?? material?.Picture, transformation, tint * (renderer.Color ?? Color.White), pixel);
    }
}
