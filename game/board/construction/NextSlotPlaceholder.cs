namespace Game;

/// <summary>Shows the next place behind the last one, as long as the player will ever get one more.</summary>
public sealed class NextSlotPlaceholder : AGameModeBehaviour
{
    /// <summary>Until the next one follows a place that was just won.</summary>
    const float Pause = 2;

    static readonly RemoteConfigField<SlotConstructionConfig> Settings = new("slot_construction_config", new());

    Routine? _comeback;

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
        _comeback?.Stop();
        Leave();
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

    /// <summary>In another landscape it may look different.</summary>
    void OnSwitchBackground(EventSwitchBackground e)
    {
        if (_comeback is { IsDone: false } || FindTemplate() == VisualSwitcher.CurrentTemplate) return;
        Leave();
        UpdateState(animatePosition: false);
    }

    /// <summary>The new place takes its cell.</summary>
    void OnWillAddNewSlot(bool isWonJustNow) => ShowAnew();

    /// <summary>Goes, and comes back as what is next then.</summary>
    public void ShowAnew()
    {
        Leave();
        _comeback?.Stop();
        _comeback = this.InvokeAfterTime(() => UpdateState(animatePosition: true), Pause);
    }

    void Leave()
    {
        if (CurrentInstance == null) return;
        CurrentInstance.SetVisible(false);
        CurrentInstance.SetActive(registered: false, animatePosition: false);
    }
}
