using System.Collections;

namespace Game;

/// <summary>
/// The button that leads into the event and back. It tells of new events, and of the next one while the player has to wait. Without any
/// it switches its own object off, so it listens as long as the view around it is shown.
/// </summary>
public sealed class EventIndicator : AViewBehaviour
{
    const float HintSeconds = 3;

    Routine? _hint;

    public required Button Button { get; init; }

    /// <summary>Takes the colour of the world to which the button leads.</summary>
    public required Image ButtonBg { get; init; }
    public required Image Icon { get; init; }

    /// <summary>None where the button shows something else.</summary>
    public Localize? EventNameDisplay { get; init; }

    /// <summary>Enabled while an event waits for the player.</summary>
    public required Component Blinking { get; init; }

    /// <summary>On while the event is open.</summary>
    public required ToggleState ToggleState { get; init; }

    /// <summary>Tells for a moment that no event is open, when the button is pressed before that.</summary>
    public required SceneObject LockedHintBubble { get; init; }

    /// <summary>Where the sign of a new event flies.</summary>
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
        using (BeginSubscriptions(Until.Released)) // also while its object is off: this brings it back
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
        if (definition == null || !Object.ActiveInHierarchy) return; // the button of another look hears it too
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
        bool isOutside = GameMode.Current!.IsMainGameMode;
        var skin = isOutside ? shown.ButtonSkin : Events.MainGameMode.GameModeSkin.EventButtonSkin;
        if (EventNameDisplay != null) EventNameDisplay.Term = skin.NameTerm;
        ButtonBg.Color = skin.ButtonColor;
        Icon.Sprite = skin.ButtonIcon;
        Blinking.Enabled = isOutside && current != null;
        ToggleState.State = !isOutside || current != null;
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
