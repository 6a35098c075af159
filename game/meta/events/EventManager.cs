using Framework.Core.Singletons;
using Game.Model.Modes;

namespace Game.Meta.Events;

/// <summary>Tells the main mode from the events.</summary>
public sealed class EventManager : Singleton<EventManager>
{
    public required EventDefinitions Definitions { get; init; }

    public GameModeDefinition MainGameMode => Definitions.MainGameMode;

    /// <summary>None when no event has that id.</summary>
    public EventDefinition? GetEventByID(string? id)
    {
        Definitions.TryGetDefinition(id, out var definition);
        return definition;
    }

    /// <summary>Puts the look of the event into its mode. To be done before the mode is entered.</summary>
    public static void RefreshEventSkin(EventDefinition? definition)
    {
        if (definition != null) definition.GameModeDefinition.GameModeSkin = definition.GameModeSkin;
    }
}
