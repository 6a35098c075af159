using System.Numerics;

namespace Framework;

/// <summary>
/// Makes one model of many that share a material, once and for all. Each source can still be moved: it gets a bone of its own.
/// </summary>
public sealed class MergedMesh : Component
{
    const int MostCorners = 0xFFFF;

    readonly List<SkinnedModelRenderer> _containers = [];

    public IReadOnlyList<SkinnedModelRenderer> Containers => _containers;

    /// <summary>All models that stand on this object and below it, but none that is itself the result of a merger.</summary>
    public void MergeChildren(OnMergeAction onMergeAction = OnMergeAction.None)
    {
        if (!Matrix4x4.Invert(Object.MatrixTo(null), out var placement)) return; // squeezed flat
        using var filters = TempList<ModelFilter>.Take();
        Object.GetAllDown(filters);
        foreach (var filter in filters)
        {
            if (filter.SharedModel is not { IsResult: false } mesh || filter.Get<ModelRenderer>() is not { SharedMaterial: { } material }) continue;
            if (mesh.Corners.Count > MostCorners) throw new InvalidOperationException("Model is too large (>65,535)");
            var container = ContainerFor(mesh, material);
            foreach (ref var corner in container.SharedModel.Add(mesh, filter.Object.MatrixTo(null) * placement)) corner.Bone = container.Bones.Count;
            container.Bones.Add(AddObject(container.Object, "Bone"));
            onMergeAction.Act(filter);
        }
    }

    /// <summary>The first of that material with room.</summary>
    SkinnedModelRenderer ContainerFor(Model mesh, Material material)
    {
        foreach (var container in _containers)
            if (container.SharedMaterial == material && container.SharedModel.Corners.Count + mesh.Corners.Count <= MostCorners) return container;
        var added = new SkinnedModelRenderer { SharedModel = new() { IsResult = true }, SharedMaterial = material };
        _containers.Add(AddObject(Object, "Merged").Add(added));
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
