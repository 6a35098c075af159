using System.Numerics;

namespace Framework;

/// <summary>A model that is enqueued for merging. Later movements of the object that shows the model are ignored.</summary>
/// <param name="Filter">The component that shows the model; null if the model was enqueued with a matrix instead.</param>
public readonly record struct EnqueuedMesh(
    ModelFilter? Filter, Model Mesh, Matrix4x4 LocalToWorldMatrix, SubMeshDetail SubMeshDetail, IMeshModification? MeshModification);
