using System.Numerics;
using System.Runtime.InteropServices;

namespace Framework;

/// <summary>Gives a model other places in pictures, so that a shader can tell those apart that share a material.</summary>
public interface IMeshModification
{
    /// <summary>What it does to a model that is not merged.</summary>
    IMeshModification Unmerged => this;

    /// <param name="corners">Of the model, already where they belong in the merged one.</param>
    /// <param name="pivot">Where its origin lies there, seen from above.</param>
    void Apply(Span<ModelVertex> corners, Vector2 pivot);
}

/// <summary>The same for models that are not merged.</summary>
public static class MeshModificationExtensions
{
    /// <param name="srcMesh">Stays as it is.</param>
    /// <param name="destMesh">Has the same corners. Places that the modification leaves alone stay.</param>
    /// <param name="meshLocalToWorld">Where the model stands; none for the origin.</param>
    public static void Apply(this IMeshModification modification, Model srcMesh, Model destMesh, Matrix4x4? meshLocalToWorld = null)
    {
        modification.Reset(srcMesh, destMesh);
        var position = (meshLocalToWorld ?? Matrix4x4.Identity).Translation;
        modification.Unmerged.Apply(CollectionsMarshal.AsSpan(destMesh.Vertices), position.xz);
    }

    /// <inheritdoc cref="Apply(IMeshModification, Model, Model, Matrix4x4?)"/>
    public static void Apply(this IMeshModification modification, Model mesh, Matrix4x4? meshLocalToWorld = null) =>
        modification.Apply(mesh, mesh, meshLocalToWorld);

    /// <summary>Changes what this filter shows. Others that share its model stay as they are.</summary>
    public static void Apply(this IMeshModification modification, ModelFilter meshFilter)
    {
        if (meshFilter.SharedModel is { } model) modification.Apply(model, meshFilter.OwnModel, meshFilter.Object.MatrixTo(null));
    }

    /// <summary>Gives a changed model its own places in the first picture again.</summary>
    public static void Reset(this IMeshModification modification, Model srcMesh, Model destMesh)
    {
        var corners = CollectionsMarshal.AsSpan(destMesh.Vertices);
        for (int i = 0; i < corners.Length; i++) corners[i].Uv0 = srcMesh.Vertices[i].Uv0;
    }

    /// <inheritdoc cref="Reset(IMeshModification, Model, Model)"/>
    public static void Reset(this IMeshModification modification, ModelFilter meshFilter)
    {
        if (meshFilter.SharedModel is { } model) modification.Reset(model, meshFilter.OwnModel);
    }
}
