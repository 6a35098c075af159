namespace Game;

/// <summary>A themed event: for some days there is another world beside the island, played from its beginning.</summary>
public sealed class EventDefinition : SavedDefinition
{
    /// <summary>Also the beginning of the names of its saves.</summary>
    public required string EventID { get => SaveID; init => SaveID = value; }

    /// <summary>Of events that came equally often, the one with the lowest is next.</summary>
    public int Order { get; init; }

    /// <summary>How it is played. Several events share one.</summary>
    public required GameModeDefinition GameModeDefinition { get; init; }

    /// <summary>Its look, which is not made before somebody asks for it.</summary>
    public required Asset Skin { get; init; }

    /// <summary>For who has played it, when it is over.</summary>
    public int RewardDiamonds { get; init; } = 30;

    public AGameModeSkin GameModeSkin => (AGameModeSkin)Skin.Data;
    public Sprite? TitleSprite => GameModeSkin.TitleSprite;
    public EventButtonSkin ButtonSkin => GameModeSkin.EventButtonSkin;
}

public sealed class EventDefinitions : ADefinitionsTranslator<EventDefinition>
{
    public required GameModeDefinition MainGameMode { get; init; }

    protected override EventDefinition CreateInvalidatedDefinition() => new() { EventID = "", GameModeDefinition = null!, Skin = null! };
}
