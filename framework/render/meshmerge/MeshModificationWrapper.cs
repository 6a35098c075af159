using System.Numerics;

namespace Framework;

/// <summary>
/// Shows modified copies of the model on the same object, and can restore the original. Copies are shared by all objects with the same
/// model.
/// </summary>
public sealed class MeshModificationWrapper : Component
{
    public Model OriginalMesh { get; private set; } = new();

    ModelFilter Filter => Get<ModelFilter>()!;

    protected override void OnCreated() => OriginalMesh = Filter.SharedModel!;

    public void RestoreOriginalMesh() => SetModifiedMesh(OriginalMesh);

    /// <summary>Shows another model, which also replaces <see cref="OriginalMesh"/>.</summary>
    public void SetNewOriginalMesh(Model modifiedMesh)
    {
        OriginalMesh = modifiedMesh;
        RestoreOriginalMesh();
    }

    public void SetModifiedMesh(Model modifiedMesh) => Filter.SharedModel = modifiedMesh;

    public void SetModifiedMesh(IMeshModification modification)
    {
        if (CachedMeshModifications.TrySetCachedModifiedMeshAdvanced(this, modification)) return;
        var modified = new Model { IsResult = true };
        modified.Add(OriginalMesh, Matrix4x4.Identity);
        modification.Apply(modified);
        CachedMeshModifications.CacheModifiedMeshAdvanced(OriginalMesh, modified, modification);
        SetModifiedMesh(modified);
    }
}
