using System.Numerics;

namespace Framework;

/// <summary>All that one combiner merges of one material, in as few models as hold it.</summary>
sealed class MaterialMeshGroup(Func<ModelFilter> containerFactory)
{
    static readonly PerRun<ushort> CurrentGroupID = new();

    readonly Dictionary<uint, SubMeshDetail> _subMeshInfos = [];
    readonly List<EnqueuedMesh> _subMeshAdditions = [];
    uint _currentSubMeshID;

    public ushort ID { get; } = ++CurrentGroupID.Value;
    public List<SubMeshContainer> SubMeshContainers { get; } = [];

    public MergedMeshID EnqueueMesh(ModelFilter? filter, Model mesh, in Matrix4x4 localToWorldMatrix, IMeshModification? modification)
    {
        var detail = new SubMeshDetail();
        _subMeshAdditions.Add(new(filter, mesh, localToWorldMatrix, detail, modification));
        _subMeshInfos.Add(++_currentSubMeshID, detail);
        return new(ID, _currentSubMeshID);
    }

    public bool EnqueueMeshRemoval(uint id)
    {
        if (!_subMeshInfos.Remove(id, out var detail)) return false;
        if (detail.IsMerged) detail.IsMarkedForDeletion = true;
        else _subMeshAdditions.RemoveAll(added => added.SubMeshDetail == detail);
        return true;
    }

    /// <param name="placement">From the world to the units of the merged models.</param>
    public void Apply(in Matrix4x4 placement, OnMergeAction onMergeAction)
    {
        foreach (var container in SubMeshContainers) container.RemoveMarked();
        int merged = 0;
        try
        {
            while (merged < _subMeshAdditions.Count)
            {
                var added = _subMeshAdditions[merged++]; // first: what fails is not merged again
                ContainerFor(added.Mesh).Add(added, placement);
                if (added.Filter != null) onMergeAction.Act(added.Filter);
            }
        }
        finally
        {
            _subMeshAdditions.RemoveRange(0, merged);
        }
    }

    /// <summary>The first one with room.</summary>
    SubMeshContainer ContainerFor(Model mesh)
    {
        foreach (var container in SubMeshContainers)
            if (container.HasRoomFor(mesh)) return container;
        SubMeshContainers.Add(new(containerFactory()));
        return SubMeshContainers[^1];
    }
}
