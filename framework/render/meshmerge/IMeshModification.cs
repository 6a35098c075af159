using System.Numerics;
using System.Runtime.InteropServices;

namespace Framework;

/// <summary>Changes the texture coordinates of a model, so that models can look different although they share a material.</summary>
public interface IMeshModification
{
    /// <summary>
    /// The modification to use for a model that is drawn separately, instead of being combined with others into one mesh.
    /// </summary>
    IMeshModification Unmerged => this;

    /// <summary>Changes the vertices of a model.</summary>
    /// <param name="vertices">The vertices. In a merged model, they are already at their final positions.</param>
    /// <param name="pivot">The x and z of the model's origin in the merged model, or in the world if the model is not merged.</param>
    void Apply(Span<ModelVertex> vertices, Vector2 pivot);
}

/// <summary>Applies modifications to models that are drawn separately, instead of being combined with others into one mesh.</summary>
public static class MeshModificationExtensions
{
    /// <summary>Applies the modification to a copy of a model.</summary>
    /// <param name="srcMesh">The original model, which is not changed.</param>
    /// <param name="destMesh">The copy to change. It must have the same number of vertices as <paramref name="srcMesh"/>.</param>
    /// <param name="meshLocalToWorld">The matrix of the model's object; null for the origin.</param>
    public static void Apply(this IMeshModification modification, Model srcMesh, Model destMesh, Matrix4x4? meshLocalToWorld = null)
    {
        modification.Reset(srcMesh, destMesh);
        var position = (meshLocalToWorld ?? Matrix4x4.Identity).Translation;
        modification.Unmerged.Apply(CollectionsMarshal.AsSpan(destMesh.Vertices), position.xz);
    }

    /// <summary>Applies the modification to the model itself.</summary>
    /// <inheritdoc cref="Apply(IMeshModification, Model, Model, Matrix4x4?)"/>
    public static void Apply(this IMeshModification modification, Model mesh, Matrix4x4? meshLocalToWorld = null) =>
        modification.Apply(mesh, mesh, meshLocalToWorld);

    /// <summary>Changes the model that this filter shows. Other filters that share the model are not affected.</summary>
    public static void Apply(this IMeshModification modification, ModelFilter meshFilter)
    {
        if (meshFilter.SharedModel is { } model) modification.Apply(model, meshFilter.OwnModel, meshFilter.Object.MatrixTo(null));
    }

    /// <summary>Restores the first set of texture coordinates of a modified model from the original.</summary>
    public static void Reset(this IMeshModification modification, Model srcMesh, Model destMesh)
    {
        var vertices = CollectionsMarshal.AsSpan(destMesh.Vertices);
        for (int i = 0; i < vertices.Length; i++) vertices[i].Uv0 = srcMesh.Vertices[i].Uv0;
    }

    /// <inheritdoc cref="Reset(IMeshModification, Model, Model)"/>
    public static void Reset(this IMeshModification modification, ModelFilter meshFilter)
    {
        if (meshFilter.SharedModel is { } model) modification.Reset(model, meshFilter.OwnModel);
    }
}
