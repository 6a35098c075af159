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
    public bool AutoApply { get; set; } = true;

    /// <summary>Models are placed in the world, and keep their places there. Otherwise they are placed on this object.</summary>
    public bool ApplyWorldToLocalMatrix { get; set; } = true;

    /// <summary>In whose units the merged models are made, which still hang on this object. None for its own.</summary>
    public SceneObject? TargetTransform { get; set; }
    public RendererSettings RendererSettings { get; set; } = new();

    /// <summary>For certain materials, in place of the common settings. The first that fits counts.</summary>
    public IReadOnlyList<MaterialRendererSettings> CustomSettings { get; set; } = [];

    /// <summary>All that it holds.</summary>
    public IReadOnlyDictionary<Material, MaterialMeshGroup> MaterialGroupDict => _materialGroups;

    public SceneObject GetTargetTransform() => TargetTransform.OrNull() ?? Object;

    /// <summary>Makes the merged model of a material at once, before there is anything in it.</summary>
    public void InitializeMaterialMergedMesh(Material material)
    {
        if (!_materialGroups.ContainsKey(material)) GroupOf(material).AddContainer();
    }

    /// <summary>Adds the merged models of a material to a list, or to a new one.</summary>
    /// <returns>The list; none if there is neither a list nor such a material.</returns>
    public List<ModelFilter>? GetMergedMeshForMaterial(Material material, List<ModelFilter>? destList = null)
    {
        if (!_materialGroups.TryGetValue(material, out var group)) return destList;
        destList ??= [];
        destList.AddRange(group.SubMeshContainers.Select(static container => container.MeshFilter));
        return destList;
    }

    /// <summary>Adds all merged models to a list, or to a new one.</summary>
    /// <returns>The list; none if there is neither a list nor any model.</returns>
    public List<ModelFilter>? GetMergedMeshes(List<ModelFilter>? destList = null)
    {
        foreach (var material in _materialGroups.Keys) destList = GetMergedMeshForMaterial(material, destList);
        return destList;
    }

    /// <summary>Merges the model of a filter as it looks and stands now.</summary>
    /// <returns>An invalid id for what is itself the result of a merger, or has no renderer.</returns>
    public MergedMeshID EnqueueFilter(ModelFilter meshFilter, IMeshModification? meshModification = null) =>
        meshFilter.ShownModel is { IsResult: false } mesh && meshFilter.Get<ModelRenderer>() is { SharedMaterial: { } material }
            ? Enqueue(meshFilter, material, mesh, meshFilter.Object.MatrixTo(null), meshModification)
            : MergedMeshID.GetInvalid;

    public MergedMeshID EnqueueMesh(Material material, Model mesh, in Matrix4x4 localToWorldMatrix, IMeshModification? meshModification = null) =>
        Enqueue(null, material, mesh, localToWorldMatrix, meshModification);

    /// <summary>False when it is not there.</summary>
    public bool EnqueueMeshRemoval(MergedMeshID mergedMeshID)
    {
        bool isThere = _materialGroups.Values.FirstOrDefault(group => group.ID == mergedMeshID.GroupID)?.EnqueueMeshRemoval(mergedMeshID.ID) == true;
        _dirtyFlag |= isThere;
        return isThere;
    }

    public void Apply(OnMergeAction onMergeAction = OnMergeAction.None)
    {
        if (!_dirtyFlag) return;
        var placement = Matrix4x4.Identity;
        if (ApplyWorldToLocalMatrix && !Matrix4x4.Invert(GetTargetTransform().MatrixTo(null), out placement)) return; // squeezed flat for a moment
        foreach (var group in _materialGroups.Values) group.Apply(placement, onMergeAction);
        _dirtyFlag = false; // last: what fails does not keep the others waiting
    }

    protected override void OnLateFrame()
    {
        if (AutoApply) Apply();
    }

    MergedMeshID Enqueue(ModelFilter? filter, Material material, Model mesh, in Matrix4x4 localToWorldMatrix, IMeshModification? modification)
    {
        if (mesh.Vertices.Count > SubMeshContainer.MaxVertices) throw new ArgumentException("Model is too large (>65,535)");
        _dirtyFlag = true;
        return GroupOf(material).EnqueueMesh(filter, mesh, localToWorldMatrix, modification);
    }

    MaterialMeshGroup GroupOf(Material material)
    {
        if (!_materialGroups.TryGetValue(material, out var group)) _materialGroups.Add(material, group = new(material, MakeContainer));
        return group;
    }

    ModelFilter MakeContainer(Material material)
    {
        var settings = CustomSettings.FirstOrDefault(custom => custom.TargetMaterial == material)?.Settings ?? RendererSettings;
        var filter = new ModelFilter { SharedModel = new() { IsResult = true } };
        var container = new SceneObject("Merged") { filter, new ModelRenderer { SharedMaterial = settings.NewMaterial ?? material } };
        Object.Add(container);
        container.LocalPosition = Vector3.Zero;
        return filter;
    }
}
