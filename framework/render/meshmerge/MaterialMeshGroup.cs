using System.Numerics;

namespace Framework;

/// <summary>
/// The merged models of one material in a <see cref="MeshCombiner"/>. Another merged model is only created when the existing ones are full.
/// </summary>
public sealed class MaterialMeshGroup
{
    static readonly PerRun<ushort> CurrentGroupID = new();

    readonly Dictionary<uint, SubMeshDetail> _subMeshInfos = [];
    readonly List<SubMeshContainer> _subMeshContainers = [];
    readonly List<EnqueuedMesh> _subMeshAdditions = [];
    readonly Func<Material, ModelFilter> _containerFactory;
    uint _currentSubMeshID;

    internal MaterialMeshGroup(Material material, Func<Material, ModelFilter> containerFactory) =>
        (Material, _containerFactory) = (material, containerFactory);

    public ushort ID { get; } = ++CurrentGroupID.Value;
    public Material Material { get; }

    /// <summary>The models that were added to this group and not removed again. The keys are their ids in this group.</summary>
    public IReadOnlyDictionary<uint, SubMeshDetail> SubMeshInfoDictionary => _subMeshInfos;
    public IReadOnlyList<SubMeshContainer> SubMeshContainers => _subMeshContainers;

    /// <summary>The 3D models that wait to be merged into a larger one.</summary>
    public IReadOnlyList<EnqueuedMesh> SubMeshAdditions => _subMeshAdditions;

    internal MergedMeshID EnqueueMesh(ModelFilter? filter, Model mesh, in Matrix4x4 localToWorldMatrix, IMeshModification? modification)
    {
        var id = new MergedMeshID(ID, ++_currentSubMeshID);
        var detail = new SubMeshDetail(id, mesh);
        _subMeshAdditions.Add(new(filter, mesh, localToWorldMatrix, detail, modification));
        _subMeshInfos.Add(id.ID, detail);
        return id;
    }

    internal bool EnqueueMeshRemoval(uint id)
    {
        if (!_subMeshInfos.Remove(id, out var detail)) return false;
        if (detail.IsMerged) detail.IsMarkedForDeletion = true;
        else _subMeshAdditions.RemoveAll(added => added.SubMeshDetail == detail);
        return true;
    }

    /// <param name="placement">Converts world positions into positions in the merged models.</param>
    internal void Apply(in Matrix4x4 placement, OnMergeAction onMergeAction)
    {
        foreach (var container in _subMeshContainers) container.RemoveMarked();
        int merged = 0;
        try
        {
            while (merged < _subMeshAdditions.Count)
            {
                var added = _subMeshAdditions[merged++]; // counted before merging, so that a model that causes an exception is not merged again
                ContainerFor(added.Mesh).Add(added, placement);
                if (added.Filter != null) onMergeAction.Act(added.Filter);
            }
        }
        finally
        {
            _subMeshAdditions.RemoveRange(0, merged);
        }
    }

    /// <summary>Returns the first merged model that has room for the mesh, or creates one.</summary>
    SubMeshContainer ContainerFor(Model mesh)
    {
        foreach (var container in _subMeshContainers)
            if (container.HasRoomFor(mesh)) return container;
        return AddContainer();
    }

    internal SubMeshContainer AddContainer()
    {
        var added = new SubMeshContainer(_containerFactory(Material));
        _subMeshContainers.Add(added);
        return added;
    }
}
