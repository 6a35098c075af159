namespace Framework;

/// <summary>Designer data that saves refer to.</summary>
public abstract class SavedDefinition : DataAsset
{
    /// <summary>What saves know it by: its name, unless it has an id of its own. Not to be changed once players have it.</summary>
    public string SaveID { get => field ?? Name; set; }

    /// <summary>False for a placeholder: the game no longer has what a save refers to.</summary>
    public bool IsValid { get; private set; } = true;

    /// <summary>Makes it a placeholder, which is saved under the old id again.</summary>
    public void Invalidate(string setSaveID) => (SaveID, IsValid) = (setSaveID, false);

    public override string ToString() => $"{Name} [{SaveID}]";
}
