using System.Numerics;

namespace Framework;

/// <summary>Provides a <see cref="CanvasMeshRenderer"/> with a model that belongs to no scene object.</summary>
public sealed class CanvasMeshProvider : ACanvasMeshProvider
{
    public required Model Mesh { get; set; }

    protected internal override void OnPopulateMesh(Mesh builder, in Matrix4x4 transformation, Color tint, float pixel) =>
        AddMesh(builder, Mesh, transformation, tint, pixel);
}

/// <summary>
/// Provides a <see cref="CanvasMeshRenderer"/> with all models of a template, which need not exist in the scene. The last model is drawn
/// first.
/// </summary>
public sealed class CanvasMultiMeshProvider : ACanvasMeshProvider
{
    public required Template TemplateToRender { get; set; }

    protected internal override void OnPopulateMesh(Mesh builder, in Matrix4x4 transformation, Color tint, float pixel)
    {
        var template = TemplateToRender.SampleObject;
        using var filters = TempList<ModelFilter>.Rent();
        template.GetComponentsWithChildren(filters);
        for (int i = filters.Count - 1; i >= 0; i--)
            if (filters[i].ShownModel is { } mesh) AddMesh(builder, mesh, filters[i].Object.MatrixTo(template) * transformation, tint, pixel);
    }
}
