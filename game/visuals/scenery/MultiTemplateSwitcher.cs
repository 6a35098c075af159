namespace Game;

/// <summary>Shows one part of the current landscape, such as the background, and replaces it when the landscape changes.</summary>
public sealed class MultiTemplateSwitcher : Component
{
    public required MultiTemplateType Type { get; init; }
    public required TemplateSwitcher TemplateSwitcher { get; init; }

    public Signal SignalTemplateSwitched { get; } = new();
    public SceneObject? CurrentInstance => TemplateSwitcher.CurrentInstance;

    protected override void OnEnabled()
    {
        UpdateTemplate();
        Subscribe(Event.Of<EventSwitchBackground>(), OnSwitchBackground);
        Subscribe(GameMode.OnGameModeChanged, UpdateTemplate);
    }

    void OnSwitchBackground(EventSwitchBackground e) => UpdateTemplate();

    public void UpdateTemplate()
    {
        if (GameMode.Current is { } mode) UpdateTemplate(mode.Economy.LifetimeLastUnitLevelDiscovered);
    }

    /// <summary>
    /// Shows the landscape that belongs to a unit level. The next change of the player's landscape or of the game mode replaces it.
    /// </summary>
    public void UpdateTemplate(int unitLevel)
    {
        var template = GetTemplateByUnitLevel(unitLevel);
        if (template == TemplateSwitcher.CurrentTemplate) return;
        TemplateSwitcher.SetCurrentInstance(template);
        SignalTemplateSwitched.Dispatch();
    }

    public Template? GetTemplateByUnitLevel(int unitLevel) =>
        GetCurrentGameModeSkin()?.MultiTemplatesDefinition?.GetTemplateByUnitLevel(Type, unitLevel);

    /// <summary>Returns the skin of the current game mode, or the skin of the main mode while no game mode is loaded.</summary>
    public static AGameModeSkin? GetCurrentGameModeSkin() => GameMode.Current?.GameModeSkin ?? GameMode.Main?.GameModeSkin;
}
