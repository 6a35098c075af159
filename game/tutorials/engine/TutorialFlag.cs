namespace Game;

/// <summary>A flag in the save file, for example for a tutorial that the player has completed.</summary>
public sealed class TutorialFlag : DataAsset
{
    /// <summary>The key of the flag in the save file.</summary>
    public string Identifier => Name.Replace("Tutorial", "").Replace("Flag", "");
}
