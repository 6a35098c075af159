namespace Framework;

/// <summary>Designer data to which save files refer by <see cref="SaveID"/>.</summary>
public abstract class SavedDefinition : DataAsset
{
    /// <summary>
    /// The id by which save files refer to this definition: its name, unless another id is set. Must not change once players have it in
    /// their saves.
    /// </summary>
    public string SaveID { get => field ?? Name; set; }
    public string UniqueID => SaveID;

    /// <summary>False if this object is the placeholder of a missing definition.</summary>
    public bool IsValid { get; private set; } = true;

    /// <summary>
    /// Turns this object into the placeholder of a missing definition. Saves then still contain the id of that definition.
    /// </summary>
    public void Invalidate(string setSaveID) => (SaveID, IsValid) = (setSaveID, false);

    public override string ToString() => $"{Name} [{SaveID}]";
}
