namespace Content;

/// <summary>Builds the event manager, and the buttons that lead to an event and back to the main game.</summary>
public static class EventTemplates
{
    public static SceneObject Manager()
    {
        var timer = new TimerController { Timer = { TimerID = EventManager.TimerID } };
        return new("Events")
        {
            new EventManager { Definitions = GameModes.Events },
            timer,
            new EventPopUpNotificationScheduler { EventTimer = timer, EventEndsInMinutesTerm = "event.ends" },
        };
    }

    /// <summary>
    /// Returns the button in the main game that leads to the event. It counts down to the end of the event, or to the start of the next
    /// one.
    /// </summary>
    public static SceneObject Entry()
    {
        var timer = new TimerController { Timer = { TimerID = EventManager.TimerID } };
        var time = Caption();
        time.Object.Add(timer);
        time.Object.Add(new TimerDisplay { TimeText = time, TimerController = timer });
        return Entry(time, name: null, iconSize: 67.2f, raise: 7.4f);
    }

    /// <summary>Returns the button in an event that leads back to the main game. It shows a car.</summary>
    public static SceneObject WayBack()
    {
        var name = Caption("");
        return Entry(name, name.Get<Localize>(), iconSize: 92, raise: 13.3f);
    }

    static Label Caption(string? term = null) => Ui.Text("Caption", Ui.OnBaseline(TextStyles.MainCaption, 53, 99.6f), TextStyles.MainCaption, term);

    /// <param name="raise">The height of the icon's centre above the centre of the button.</param>
    static SceneObject Entry(Label caption, Localize? name, float iconSize, float raise)
    {
        var button = new Button();
        var open = new SceneObject("Open", Rect.Fill())
        {
            Ui.Picture("Face", Rect.Fill(), Sprites.TintedButton).Assign(out var face),
            Ui.Decoration("Lights", Rect.Fill(), Sprites.TintedButtonLights),
            Ui.Decoration("Icon", Rect.Centre(iconSize, iconSize, 0, raise), Sprite.Empty).Assign(out var icon),
        };
        var coming = new SceneObject("Coming", Rect.Fill())
        {
            Ui.Picture("Face", Rect.Fill(), Buttons.Neutral.Square.Appearance.Locked!),
            Ui.Decoration("Lock", Rect.Centre(53.8f, 53.8f, 0, 7.4f), Sprites.Lock),
        };
        face.Object.Add(new DynamicMaterial());
        var blinking = face.Object.Add(new DynamicMaterialAnimator
        {
            Moves = DynamicMaterialAnimator.Transition.BrightnessMultiply,
            FromTo = new(0, 1 / 15f), // makes the button up to a third brighter, because the material multiplies this number by five
            GlobalTimeSettings = new() { Duration = 1.4f, EaseFunction = EaseFunctions.HalfSin },
        });
        var contents = new SceneObject("Contents", Rect.Fill()) { open, coming, caption };
        _ = new SceneObject("Event", Rect.FromTopLeft(0, 0, 106, 106))
        {
            button,
            Ui.Decoration("Shadow", Buttons.Neutral.Square.ShadowRect, Sprites.ButtonShadow).Assign(out var shadow),
            contents,
            new ButtonFace { Button = button, Appearance = new(Sprites.TintedButton), Face = face, Shadow = shadow, Contents = contents },
            Ui.Badge(out var number).Assign(out var badge),
        };
        var sceneObject = new SceneObject("Place", Rect.FromTopLeft(11.7f, 79.7f, 90.5f, 90.5f)) { FeatureTemplates.Fit(90.5f, button) };
        var hint = Ui.MessagePill("Hint", Rect.FromTopLeft(11.3f, 173.3f, 191.5f, 47.5f).WithPivot(Anchor.Left),
            Ui.Text("Text", default, TextStyles.Caption, "event.closed"));
        var toggle = new ToggleState
        {
            OnStateValuePresets = [new SceneObjectActivePreset(open, true), new SceneObjectActivePreset(coming, false)],
            OffStateValuePresets = [new SceneObjectActivePreset(open, false), new SceneObjectActivePreset(coming, true)],
        };
        return new SceneObject("Events", Rect.Fill())
        {
            sceneObject,
            hint,
            toggle,
            new LiveOpsAlertHintController { HintObject = badge.Object, NumberText = number },
            new EventIndicator
            {
                Button = button,
                ButtonBg = face,
                Icon = icon,
                EventNameDisplay = name,
                Blinking = blinking,
                ToggleState = toggle,
                LockedHintBubble = hint.Object,
                FlyInTarget = sceneObject,
                FeatureIconScale = 232 / 212f,
                TermNewEvent = "event.new",
                TermUpcomingEvent = "event.coming",
            },
        };
    }
}
