using System.Numerics;

namespace Framework;

/// <summary>
/// Makes one model of many that share a material, so that they are moved and drawn as one. What is added and taken out takes effect
/// once a frame.
/// </summary>
public sealed class MeshCombiner : Component
{
    readonly Dictionary<Material, MaterialMeshGroup> _materialGroups = [];
    bool _dirtyFlag;

    /// <summary>Whether it combines by itself; otherwise somebody calls <see cref="Apply"/>.</summary>
    public bool AutoApply { get; init; } = true;

    /// <summary>Models are placed in the world, and keep their places there. Otherwise they are placed on this object.</summary>
    public bool ApplyWorldToLocalMatrix { get; init; } = true;

    /// <summary>Merges the model of a filter as it looks and stands now.</summary>
    /// <returns>An invalid id for what is itself the result of a merger, or has no renderer.</returns>
    public MergedMeshID EnqueueFilter(ModelFilter meshFilter, IMeshModification? meshModification = null) =>
        meshFilter.SharedModel is { IsResult: false } mesh && meshFilter.Get<ModelRenderer>() is { SharedMaterial: { } material }
            ? Enqueue(meshFilter, material, mesh, meshFilter.Object.MatrixTo(null), meshModification)
            : default;

    public MergedMeshID EnqueueMesh(Material material, Model mesh, in Matrix4x4 localToWorldMatrix, IMeshModification? meshModification = null) =>
        Enqueue(null, material, mesh, localToWorldMatrix, meshModification);

    /// <summary>False when it is not there.</summary>
    public bool EnqueueMeshRemoval(MergedMeshID mergedMeshID)
    {
        foreach (var group in _materialGroups.Values)
            if (group.ID == mergedMeshID.GroupID) return _dirtyFlag |= group.EnqueueMeshRemoval(mergedMeshID.ID);
        return false;
    }

    public void Apply(OnMergeAction onMergeAction = OnMergeAction.None)
    {
        if (!_dirtyFlag) return;
        var placement = Matrix4x4.Identity;
        if (ApplyWorldToLocalMatrix && !Matrix4x4.Invert(Object.MatrixTo(null), out placement)) return; // squeezed flat for a moment
        _dirtyFlag = false;
        foreach (var group in _materialGroups.Values) group.Apply(placement, onMergeAction);
    }

    protected override void OnLateFrame()
    {
        if (AutoApply) Apply();
    }

    MergedMeshID Enqueue(ModelFilter? filter, Material material, Model mesh, in Matrix4x4 localToWorldMatrix, IMeshModification? modification)
    {
        if (mesh.Corners.Count > SubMeshContainer.MostCorners) throw new ArgumentException("Model is too large (>65,535)", nameof(mesh));
        if (!_materialGroups.TryGetValue(material, out var group)) _materialGroups.Add(material, group = new(() => MakeContainer(material)));
        _dirtyFlag = true;
        return group.EnqueueMesh(filter, mesh, localToWorldMatrix, modification);
    }

    ModelFilter MakeContainer(Material material)
    {
        var filter = new ModelFilter { SharedModel = new() { IsResult = true } };
        var container = new SceneObject("Merged") { filter, new ModelRenderer { SharedMaterial = material } };
        Object.Add(container);
        container.LocalPosition = Vector3.Zero;
        return filter;
    }
}
