using System.Numerics;

namespace Framework;

/// <summary>Merges models that share a material into one model. Each source model gets a bone, so that it can still be moved.</summary>
public sealed class MergedMesh : Component
{
    const int MaxVertices = 0xFFFF;

    readonly record struct Source(ModelFilter Filter, Model Mesh, Material Material, SceneObject Parent);

    readonly List<Source> _enqueued = [];
    readonly List<SkinnedModelRenderer> _containers = [];

    public IReadOnlyList<SkinnedModelRenderer> Containers => _containers;

    /// <summary>The models that <see cref="MergeMeshFilters"/> merges.</summary>
    public IReadOnlyList<ModelFilter> Filters { get; set; } = [];

    /// <summary>
    /// The parent object of new merged models; null for the component's own object. Only applies to models that were enqueued with
    /// <c>EnqueueFilter</c>.
    /// </summary>
    public SceneObject? TargetTransform { get; set; }

    public SceneObject GetTargetTransform() => TargetTransform.OrNull() ?? Object;

    public void MergeMeshFilters() => MergeCustomOldschool(Filters);

    /// <summary>
    /// Merges the models on this object and its children. Ignores inactive objects, and models that were created by merging or modifying
    /// others.
    /// </summary>
    public void MergeChildren(OnMergeAction onMergeAction = OnMergeAction.None)
    {
        using var filters = TempList<ModelFilter>.Rent();
        Object.GetComponentsWithChildren(filters);
        MergeCustomOldschool(filters, onMergeAction);
    }

    /// <summary>Merges the enqueued models, and then the given ones.</summary>
    public void MergeCustomOldschool(IReadOnlyList<ModelFilter> meshFilters, OnMergeAction onMergeAction = OnMergeAction.None)
    {
        for (int i = 0; i < meshFilters.Count; i++) Enqueue(meshFilters[i], Object);
        MergeEnqueued(onMergeAction);
    }

    /// <summary>Enqueues the models on an object and its children for merging. Skips inactive objects.</summary>
    public MergedMesh EnqueueFilter(SceneObject? parent)
    {
        using var filters = TempList<ModelFilter>.Rent();
        parent?.GetComponentsWithChildren(filters);
        foreach (var filter in filters) EnqueueFilter(filter);
        return this;
    }

    public MergedMesh EnqueueFilter(ModelFilter meshFilter)
    {
        Enqueue(meshFilter, GetTargetTransform());
        return this;
    }

    void Enqueue(ModelFilter filter, SceneObject parent)
    {
        if (filter.ShownModel is not { IsResult: false } mesh || filter.Get<ModelRenderer>() is not { SharedMaterial: { } material }) return;
        if (mesh.Vertices.Count > MaxVertices) throw new InvalidOperationException("Model is too large (>65,535)");
        _enqueued.Add(new(filter, mesh, material, parent));
    }

    /// <summary>Merges the enqueued models at their present positions.</summary>
    public void MergeEnqueued(OnMergeAction onMergeAction = OnMergeAction.None)
    {
        Source[] sources = [.. _enqueued];
        _enqueued.Clear(); // cleared first, so that a model that causes an exception is not merged again
        foreach (var (filter, mesh, material, parent) in sources)
        {
            if (filter == null) continue;
            var container = ContainerFor(mesh, material, parent);
            if (!Matrix4x4.Invert(container.Object.MatrixTo(null), out var placement)) continue; // a scale of 0 cannot be inverted
            foreach (ref var corner in container.SharedModel.Add(mesh, filter.Object.MatrixTo(null) * placement)) corner.Bone = container.Bones.Count;
            container.Bones.Add(AddObject(container.Object, "Bone"));
            onMergeAction.Act(filter);
        }
    }

    /// <summary>Destroys all merged models, and clears the enqueued ones and the <see cref="Filters"/>.</summary>
    public void Clear()
    {
        foreach (var container in _containers) container.Object.Destroy();
        _containers.Clear();
        _enqueued.Clear();
        Filters = [];
    }

    /// <summary>Returns a merged model of this material that has room for the given model, or creates one.</summary>
    SkinnedModelRenderer ContainerFor(Model mesh, Material material, SceneObject parent)
    {
        foreach (var container in _containers)
        {
            if (container.SharedMaterial != material) continue;
            if (container.SharedModel.Vertices.Count + mesh.Vertices.Count <= MaxVertices) return container;
            parent = container.Object.Parent!;
        }
        var added = new SkinnedModelRenderer { SharedModel = new() { IsResult = true }, SharedMaterial = material };
        _containers.Add(AddObject(parent, "Merged").Add(added));
        return added;
    }

    static SceneObject AddObject(SceneObject parent, string name)
    {
        var added = new SceneObject(name);
        parent.Add(added);
        added.LocalPosition = Vector3.Zero;
        return added;
    }
}
