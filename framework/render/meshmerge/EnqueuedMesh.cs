using System.Numerics;

namespace Framework;

/// <summary>A model that waits to be merged. It has no effect if its source moves or shows another model before that.</summary>
/// <param name="Filter">The component that shows the model; null if the model was enqueued with a matrix instead.</param>
public readonly record struct EnqueuedMesh(
    ModelFilter? Filter, Model Mesh, Matrix4x4 LocalToWorldMatrix, SubMeshDetail SubMeshDetail, IMeshModification? MeshModification);
