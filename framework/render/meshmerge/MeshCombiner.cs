using System.Numerics;

namespace Framework;

/// <summary>
/// Merges models that share a material, so that they are moved and drawn as one. Additions and removals take effect with the next
/// <see cref="Apply"/>, usually at the end of the frame.
/// </summary>
public sealed class MeshCombiner : Component
{
    readonly Dictionary<Material, MaterialMeshGroup> _materialGroups = [];
    bool _dirtyFlag;

    /// <summary>
    /// Whether added and removed models take effect automatically in each frame. Otherwise, <see cref="Apply"/> must be called.
    /// </summary>
    public bool AutoApply { get; set; } = true;

    /// <summary>
    /// Whether the positions of added models are converted from world coordinates to those of <see cref="TargetTransform"/>. If not, they
    /// are used unchanged.
    /// </summary>
    public bool ApplyWorldToLocalMatrix { get; set; } = true;

    /// <summary>The object from which the positions of added models are measured; null for the component's own object.</summary>
    public SceneObject? TargetTransform { get; set; }
    public RendererSettings RendererSettings { get; set; } = new();

    /// <summary>
    /// Settings for certain materials, which replace <see cref="RendererSettings"/>. If several match, the first is used.
    /// </summary>
    public IReadOnlyList<MaterialRendererSettings> CustomSettings { get; set; } = [];

    /// <summary>The merged models, grouped by the material of their source models.</summary>
    public IReadOnlyDictionary<Material, MaterialMeshGroup> MaterialGroupDict => _materialGroups;

    public SceneObject GetTargetTransform() => TargetTransform.OrNull() ?? Object;

    /// <summary>
    /// Creates an empty model into which models with this material can be merged. Does nothing if the material was used before.
    /// </summary>
    public void InitializeMaterialMergedMesh(Material material)
    {
        if (!_materialGroups.ContainsKey(material)) GroupOf(material).AddContainer();
    }

    /// <summary>
    /// Finds the merged models by the material of their source models, and adds them to a list. Creates the list if it is null.
    /// </summary>
    /// <returns><paramref name="destList"/>. If that is null: a new list, or null if this component has never used the material.</returns>
    public List<ModelFilter>? GetMergedMeshForMaterial(Material material, List<ModelFilter>? destList = null)
    {
        if (!_materialGroups.TryGetValue(material, out var group)) return destList;
        destList ??= [];
        destList.AddRange(group.SubMeshContainers.Select(static container => container.MeshFilter));
        return destList;
    }

    /// <summary>Adds all merged models to a list. Creates the list if it is null.</summary>
    /// <returns><paramref name="destList"/>. If that is null: a new list, or null if this component has not been used yet.</returns>
    public List<ModelFilter>? GetMergedMeshes(List<ModelFilter>? destList = null)
    {
        foreach (var material in _materialGroups.Keys) destList = GetMergedMeshForMaterial(material, destList);
        return destList;
    }

    /// <summary>Enqueues the filter's model for merging. If the filter's object moves later, the merged model does not change.</summary>
    /// <returns>The id with which the model can be removed again. Invalid if the filter has no model or material, or if its model was
    /// created by merging or modifying others.</returns>
    public MergedMeshID EnqueueFilter(ModelFilter meshFilter, IMeshModification? meshModification = null) =>
        meshFilter.ShownModel is { IsResult: false } mesh && meshFilter.Get<ModelRenderer>() is { SharedMaterial: { } material }
            ? Enqueue(meshFilter, material, mesh, meshFilter.Object.MatrixTo(null), meshModification)
            : MergedMeshID.GetInvalid;

    public MergedMeshID EnqueueMesh(Material material, Model mesh, in Matrix4x4 localToWorldMatrix, IMeshModification? meshModification = null) =>
        Enqueue(null, material, mesh, localToWorldMatrix, meshModification);

    /// <summary>Removes a model. Returns false if there is none with this id.</summary>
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
        if (ApplyWorldToLocalMatrix && !Matrix4x4.Invert(GetTargetTransform().MatrixTo(null), out placement)) return; // a scale of 0 cannot be inverted
        foreach (var group in _materialGroups.Values) group.Apply(placement, onMergeAction);
        _dirtyFlag = false; // set last: if an exception prevents this, the next Apply merges the remaining models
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
