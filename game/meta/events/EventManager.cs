using Framework.Core.Singletons;
using Game.Model.Modes;

namespace Game.Meta.Events;

/// <summary>Tells the main mode from the events.</summary>
public sealed class EventManager : Singleton<EventManager>
{
    public required EventDefinitions Definitions { get; init; }

    public GameModeDefinition MainGameMode => Definitions.MainGameMode;

    /// <summary>None when no event has that id.</summary>
    public EventDefinition? GetEventByID(string? id) => Definitions.Events.FirstOrDefault(definition => definition.EventID == id);

    /// <summary>Puts the look of the event into its mode. To be done before the mode is entered.</summary>
    public static void RefreshEventSkin(EventDefinition definition) =>
        definition.GameModeDefinition.GameModeSkin = definition.GameModeSkin;
}
