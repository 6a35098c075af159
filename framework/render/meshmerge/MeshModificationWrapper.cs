using System.Numerics;

namespace Framework;

/// <summary>Shows the model on its object changed, and as it was. Each change is made once for all that show the same.</summary>
public sealed class MeshModificationWrapper : Component
{
    public Model OriginalMesh { get; private set; } = new();

    ModelFilter Filter => Get<ModelFilter>()!;

    protected override void OnCreated() => OriginalMesh = Filter.SharedModel!;

    public void RestoreOriginalMesh() => SetModifiedMesh(OriginalMesh);

    /// <summary>Shows another model, to which it also goes back from now on.</summary>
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
