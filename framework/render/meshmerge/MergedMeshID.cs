namespace Framework;

/// <summary>By which a model can be taken out again. The usual value stands for none.</summary>
public readonly record struct MergedMeshID(ushort GroupID, uint ID)
{
    public static MergedMeshID GetInvalid => default;

    public bool IsValid => GroupID != 0 && ID != 0;

    public override string ToString() => $"GID: {GroupID}, ID: {ID}";
}

/// <summary>One number that can also be read as two smaller ones.</summary>
public readonly record struct DoubleShortID(uint ID)
{
    public DoubleShortID(ushort subID1, ushort subID2) : this(subID1 | (uint)subID2 << 16) { }

    /// <summary>The lower half.</summary>
    public ushort SubID1 => (ushort)ID;
    public ushort SubID2 => (ushort)(ID >> 16);
}
