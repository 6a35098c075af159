namespace Game;

/// <summary>
/// Shows the construction site of the next slot. Does nothing if the player does not have to build slots, or has all of them.
/// </summary>
public sealed class NextSlotPlaceholder : AGameModeBehaviour
{
    /// <summary>The seconds between the arrival of a new slot and the appearance of the next construction site.</summary>
    const float Pause = 2;

    static readonly RemoteConfigField<SlotConstructionConfig> Settings = new("slot_construction_config", new());

    Routine? _delayedUpdate;

    public static SlotConstructionConfig Config => Settings.Value;

    public required TemplateSwitcher VisualSwitcher { get; init; }
    public NextSlotPlaceholderVisual? CurrentInstance { get; private set; }

    protected override void Initialize()
    {
        if (!Config.Enabled) return;
        Subscribe(GameMode.SlotManager.SignalOnWillAddNewSlot, OnWillAddNewSlot);
        Subscribe(Event.Of<EventSwitchBackground>(), OnSwitchBackground);
        UpdateState(animatePosition: false);
    }

    protected override void ResetState()
    {
        _delayedUpdate?.Stop();
        Hide();
    }

    void UpdateState(bool animatePosition)
    {
        int unlockLevel = GameMode.Economy.GetNextSlotUnlockLvl(GameMode.SlotManager.Slots.Count);
        if (unlockLevel < 0) return;
        CurrentInstance = VisualSwitcher.SetCurrentInstance<NextSlotPlaceholderVisual>(FindTemplate());
        CurrentInstance.OrNull()?.Appear(unlockLevel, animatePosition);
    }

    Template? FindTemplate() => GameMode.GameModeSkin.NextSlotPlaceholderTemplate ?? GameMode.GameModeSkin.MultiTemplatesDefinition
        ?.GetTemplateByUnitLevel(MultiTemplateType.SlotPlaceholder, GameMode.Economy.LifetimeLastUnitLevelDiscovered);

    /// <summary>Replaces the construction site if it looks different on the new background.</summary>
    void OnSwitchBackground(EventSwitchBackground e)
    {
        if (_delayedUpdate is { IsDone: false } || FindTemplate() == VisualSwitcher.CurrentTemplate) return;
        Hide();
        UpdateState(animatePosition: false);
    }

    /// <summary>
    /// Hides the construction site before the new slot is added, because both can be in the same cell of the board. The site of the next
    /// slot is shown after a pause.
    /// </summary>
    void OnWillAddNewSlot(bool isWonJustNow) => ShowAnew();

    /// <summary>Hides the construction site, and shows the next one after a pause, if there are more slots to build.</summary>
    public void ShowAnew()
    {
        Hide();
        _delayedUpdate?.Stop();
        _delayedUpdate = this.InvokeAfterTime(() => UpdateState(animatePosition: true), Pause);
    }

    void Hide()
    {
        if (CurrentInstance == null) return;
        CurrentInstance.SetVisible(false);
        CurrentInstance.SetActive(registered: false, animatePosition: false);
    }
}
