namespace Framework;

/// <summary>By which a model can be taken out again. The usual value stands for none.</summary>
public readonly record struct MergedMeshID(ushort GroupID, uint ID)
{
    public bool IsValid => GroupID != 0 && ID != 0;

    public override string ToString() => $"GID: {GroupID}, ID: {ID}";
}
