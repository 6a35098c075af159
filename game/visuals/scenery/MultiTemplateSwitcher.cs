namespace Game;

/// <summary>Shows one part of the landscape in which the mode is played, and follows it to the next.</summary>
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

    /// <summary>Shows the landscape of another unit until the next change.</summary>
    public void UpdateTemplate(int unitLevel)
    {
        var template = GetTemplateByUnitLevel(unitLevel);
        if (template == TemplateSwitcher.CurrentTemplate) return;
        TemplateSwitcher.SetCurrentInstance(template);
        SignalTemplateSwitched.Dispatch();
    }

    public Template? GetTemplateByUnitLevel(int unitLevel) =>
        GetCurrentGameModeSkin()?.MultiTemplatesDefinition?.GetTemplateByUnitLevel(Type, unitLevel);

    /// <summary>Before any mode is played that of the main one.</summary>
    public static AGameModeSkin? GetCurrentGameModeSkin() => GameMode.Current?.GameModeSkin ?? GameMode.Main?.GameModeSkin;
}
