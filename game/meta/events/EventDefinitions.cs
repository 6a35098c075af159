using Game.Model.Modes;
using Game.Visuals.Skins;

namespace Game.Meta.Events;

/// <summary>A themed event: for some days the island looks like this, and is played anew.</summary>
/// <param name="GameModeDefinition">How it is played. Several events share one.</param>
public sealed record EventDefinition(GameModeDefinition GameModeDefinition, AGameModeSkin GameModeSkin)
{
    public string EventID => GameModeSkin.EventGameModePrefix;
}

public sealed class EventDefinitions : DataAsset
{
    public required GameModeDefinition MainGameMode { get; init; }
    public required IReadOnlyList<EventDefinition> Events { get; init; }
}
