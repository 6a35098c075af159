namespace Game.Visuals.Skins;

/// <summary>How the unit of one level looks.</summary>
public abstract class AUnitSkinDefinition
{
    /// <summary>The level that the player reads.</summary>
    public required int Number { get; init; }
    public required string DisplayName { get; init; }
}

public sealed class CarSkinDefinition : AUnitSkinDefinition;
