namespace Framework;

/// <summary>The id by which a model can be removed from a merged model. The default value is invalid.</summary>
public readonly record struct MergedMeshID(ushort GroupID, uint ID)
{
    public static MergedMeshID GetInvalid => default;

    public bool IsValid => GroupID != 0 && ID != 0;

    public override string ToString() => $"GID: {GroupID}, ID: {ID}";
}

/// <summary>An id that consists of two smaller ones.</summary>
public readonly record struct DoubleShortID(uint ID)
{
    public DoubleShortID(ushort subID1, ushort subID2) : this(subID1 | (uint)subID2 << 16) { }

    /// <summary>The lower 16 bits of the id.</summary>
    public ushort SubID1 => (ushort)ID;
    public ushort SubID2 => (ushort)(ID >> 16);
}
