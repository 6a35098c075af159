using System.Numerics;

namespace Framework;

/// <summary>Shows the model on its object with other places in pictures, and as it was. Each change is made once.</summary>
public sealed class MeshModificationWrapper : Component
{
    readonly Dictionary<IMeshModification, Model> _modifiedMeshes = [];
    Model _originalMesh = new();

    ModelFilter Filter => Get<ModelFilter>()!;

    protected override void OnCreated() => _originalMesh = Filter.SharedModel!;

    public void RestoreOriginalMesh() => Filter.SharedModel = _originalMesh;

    public void SetModifiedMesh(IMeshModification modification)
    {
        if (!_modifiedMeshes.TryGetValue(modification, out var modified))
        {
            _modifiedMeshes.Add(modification, modified = new() { IsResult = true });
            modification.Apply(modified.Add(_originalMesh, Matrix4x4.Identity), pivot: default);
        }
        Filter.SharedModel = modified;
    }
}
