using System.Collections;

namespace Game;

/// <summary>
/// The button with which the player enters the open event, and returns to the main mode. It announces each event that opens, and the
/// upcoming event while none is open. Without any event, the button is hidden.
/// </summary>
public sealed class EventIndicator : AViewBehaviour
{
    const float HintSeconds = 3;

    Routine? _hint;

    public required Button Button { get; init; }

    /// <summary>The background of the event button, in the colour of the world to which the button leads.</summary>
    public required Image ButtonBg { get; init; }
    public required Image Icon { get; init; }

    /// <summary>The name of the world to which the event button leads; null if the button shows the time instead.</summary>
    public Localize? EventNameDisplay { get; init; }

    /// <summary>Makes the event button blink while an event is open and the player is in the main mode.</summary>
    public required Component Blinking { get; init; }

    /// <summary>Off while the event button is locked: in the main mode, while no event is open.</summary>
    public required ToggleState ToggleState { get; init; }

    /// <summary>Says that no event is open yet. Shown for some seconds when the player clicks the locked event button.</summary>
    public required SceneObject LockedHintBubble { get; init; }

    /// <summary>The object to which the icon of an announced event flies.</summary>
    public required SceneObject FlyInTarget { get; init; }
    public float FeatureIconScale { get; init; } = 1;
    public required string TermNewEvent { get; init; }
    public required string TermUpcomingEvent { get; init; }

    static EventManager Events => EventManager.Instance!;

    protected override void OnCreated()
    {
        Button.Clicked += OnButtonClicked;
        base.OnCreated();
    }

    public override void OnShowView(IParentViewBehaviour? parentView = null)
    {
        using (BeginSubscriptions(Until.Released)) // stays subscribed while the button is hidden, because these signals show it again
        {
            Subscribe(EventManager.Instance?.SignalCurrentEventChanged, OnEventChanged);
            Subscribe(EventManager.Instance?.SignalNextEventChanged, OnEventChanged);
            Subscribe(GameMode.OnGameModeChanged, UpdateState);
        }
        base.OnShowView(parentView);
        UpdateState();
    }

    public override void OnHideView(IParentViewBehaviour? parentView = null)
    {
        EndSubscriptions(Until.Released);
        base.OnHideView(parentView);
    }

    void OnEventChanged(EventDefinition? definition)
    {
        UpdateState();
        if (definition == null || !Object.ActiveInHierarchy) return; // buttons of other skins are inactive, and must not announce the event
        bool isOpen = Events.CurrentEvent != null;
        new FeatureUnlockPreset
        {
            FeatureName = definition.ButtonSkin.NameTerm,
            FeatureIconFallback = definition.TitleSprite,
            FeatureIconScale = FeatureIconScale,
            SubtitleUnlockedTermOverride = isOpen ? TermNewEvent : TermUpcomingEvent,
            FlyInTarget = FlyInTarget,
            HideTargetUntilAnimFinished = true,
            IsStillTrue = () => (isOpen ? Events.CurrentEvent : Events.NextEvent) == definition,
        }.Animate();
    }

    void UpdateState()
    {
        var events = EventManager.Instance;
        var current = events?.CurrentEvent;
        var shown = current ?? events?.NextEvent;
        Object.Active = shown != null;
        LockedHintBubble.Active = false;
        if (shown == null) return;
        bool isInMainMode = GameMode.Current!.IsMainGameMode;
        var skin = isInMainMode ? shown.ButtonSkin : Events.MainGameMode.GameModeSkin.EventButtonSkin;
        if (EventNameDisplay != null) EventNameDisplay.Term = skin.NameTerm;
        ButtonBg.Color = skin.ButtonColor;
        Icon.Sprite = skin.ButtonIcon;
        Blinking.Enabled = isInMainMode && current != null;
        ToggleState.State = !isInMainMode || current != null;
    }

    void OnButtonClicked()
    {
        if (!GameMode.Current!.IsMainGameMode) MainScreenController.ChangeMode(Events.MainGameMode);
        else if (Events.CurrentEvent is { } current) MainScreenController.ChangeMode(current.GameModeDefinition);
        else
        {
            _hint?.Stop();
            _hint = StartRoutine(ShowHint());
        }
    }

    IEnumerator ShowHint()
    {
        LockedHintBubble.Active = true;
        yield return Wait.Seconds(HintSeconds);
        LockedHintBubble.Active = false;
    }
}
