namespace Game;

/// <summary>Something that the player has learnt, or not yet.</summary>
public sealed class TutorialFlag : DataAsset
{
    /// <summary>Its name in the player's save.</summary>
    public string Identifier => Name.Replace("Tutorial", "").Replace("Flag", "");
}
