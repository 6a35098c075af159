namespace Game;

/// <summary>A themed event: for some days, the player can also play in another world, which begins anew each time.</summary>
public sealed class EventDefinition : SavedDefinition
{
    /// <summary>The ID of the event. The names of its save files begin with it.</summary>
    public required string EventID { get => SaveID; init => SaveID = value; }

    /// <summary>Decides between events that were chosen equally often and have no remote priority: the lowest number comes first.</summary>
    public int Order { get; init; }

    /// <summary>The game mode in which the event is played. Several events can share the same game mode.</summary>
    public required GameModeDefinition GameModeDefinition { get; init; }

    /// <summary>The <see cref="AGameModeSkin"/> of the event, which is created when it is first used.</summary>
    public required Asset Skin { get; init; }

    /// <summary>The diamonds for a player who has played the event, paid when the event is over.</summary>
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
