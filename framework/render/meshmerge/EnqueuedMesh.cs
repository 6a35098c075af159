using System.Numerics;

namespace Framework;

/// <summary>A model that waits to be merged as it is now, whatever becomes of its source meanwhile.</summary>
/// <param name="Filter">Its source; none for one that was added with a place of its own.</param>
public readonly record struct EnqueuedMesh(
    ModelFilter? Filter, Model Mesh, Matrix4x4 LocalToWorldMatrix, SubMeshDetail SubMeshDetail, IMeshModification? MeshModification);
