/*
 * Demonstrates logic gates, conditions, requirements and state presets with three switches and one
 * number. Build creates these values and passes them to the panels. Gates and Numbers make their
 * rule lamps through Lamp, which also records light and rule in a shared list; RuleLamps takes
 * that list, and any change of a switch or of the number calls its Refresh. The small nested
 * classes adapt the values to the base classes of the rules. Presets and the view from AddView
 * stay outside that list and are updated by components and handlers of their own.
 */
namespace Content;

public static class Rules
{
    /// <summary>
    /// Stars is the highest number and the count of small stars; Goal is the threshold of the
    /// conditions. Captions such as "at least 3" and "5 was reached" repeat the values as text, so
    /// they have to change together.
    /// </summary>
    const int Stars = 5, Goal = 3;

    public static readonly Asset<Exhibit> Exhibit = new(() => new() { Number = 10, Title = "Switches, lamps and rules", Template = new(Build) });

    /// <summary>
    /// Lets a switch be an input of a gate. It reads the switch at each call, so the gate works
    /// with the present value, and it ignores the parameters.
    /// </summary>
    sealed class SwitchNode(OBool isOn) : BaseLogicNode<OBool>
    {
        public override bool GetState(LogicParams logicParams) => isOn;
    }

    /// <summary>
    /// Supplies the present value of the switch; the comparison with a rule is left to the base
    /// class.
    /// </summary>
    sealed class SwitchCondition(OBool isOn) : ABoolCondition
    {
        protected override bool GetValue() => isOn;
    }

    /// <summary>
    /// Stores nothing itself. That a requirement stays met after the switch changes back depends on
    /// the base class.
    /// </summary>
    sealed class SwitchRequirement(OBool isOn) : ABoolRequirement
    {
        protected override bool SourceValue => isOn;
    }

    /// <summary>
    /// Returns true in every case, because the number has a value from the start; there is no
    /// missing value to report.
    /// </summary>
    sealed class NumberCondition(OInt number) : AIntCondition
    {
        protected override bool TryGetValue(out int value)
        {
            value = number;
            return true;
        }
    }

    sealed class NumberRequirement(OInt number) : AIntRequirement
    {
        protected override int SourceValue => number;
    }

    static SceneObject Build()
    {
        var exhibit = new SceneObject("Exhibit", Rect.Fill());
        // Filled by Gates and Numbers as a side effect, so both have to run before the list goes
        // to RuleLamps.
        List<RuleLamp> lamps = [];
        OBool[] switches = [new(true), new(), new()];
        // Starts one below the goal, so a single press of "+" changes the lamps that compare with
        // 3.
        OInt number = new(2);
        exhibit.Add(Gates(switches, lamps));
        exhibit.Add(Numbers(switches[0], number, lamps));
        exhibit.Add(Presets(number));
        var rules = exhibit.Add(new RuleLamps { Lamps = lamps });
        // The rules are plain functions that announce no change, so the values they read have to
        // trigger the refresh.
        foreach (var isOn in switches) isOn.OnChange += (_, _) => rules.Refresh();
        number.OnChange += (_, _) => rules.Refresh();
        return exhibit;
    }

    /// <summary>
    /// Creates a panel with three switches, and a lamp for each kind of logic gate. The switches are the inputs of the gates.
    /// </summary>
    static SceneObject Gates(OBool[] switches, List<RuleLamp> lamps)
    {
        var panel = Panel(0, 240);
        foreach (var (i, isOn) in switches.Index())
        {
            // A char plus an int is an int, so without the cast the second button would read "66"
            // and not "B".
            var button = Button($"{(char)('A' + i)}", Rect.FromTopLeft(20, 18 + i * 70, 100, 62));
            var light = Light(Rect.FromTopLeft(130, 32 + i * 70, 34, 34));
            light.State = isOn;
            panel.Add(button);
            panel.Add(light);
            // No click handler is attached here: this component gets the button, the light and the
            // switch, and links them.
            button.Object.Add(new ToggleObserverButton { Button = button, ToggleableBehaviour = light }).Observe(isOn);
        }
        // One set of input nodes serves all the gates, so they show their results for the same
        // three switches.
        SwitchNode[] inputs = [.. switches.Select(static isOn => new SwitchNode(isOn))];
        foreach (var gate in Enum.GetValues<LogicGate>())
        {
            var node = new GateLogicNode<OBool> { Gate = gate, Inputs = inputs };
            // The place follows from the numeric value of the gate: 3 gives row 1, column 1, so x
            // = 390 and y = 72. Gaps in the enum would leave gaps in the grid.
            var (row, column) = Math.DivRem((int)gate, 2);
            panel.Add(Lamp($"{gate}", 190 + column * 200, 20 + row * 52, () => node.GetState(LogicParams.Empty), lamps));
        }
        return panel;
    }

    /// <summary>
    /// Creates a panel with a number, and lamps for conditions and requirements. The lamp of a condition goes out when the condition is no
    /// longer true. The lamp of a requirement stays on.
    /// </summary>
    static SceneObject Numbers(OBool isOn, OInt number, List<RuleLamp> lamps)
    {
        var panel = Panel(256, 280);
        Button less = Button("-", Rect.FromTopLeft(20, 20, 60, 60)), more = Button("+", Rect.FromTopLeft(172, 20, 60, 60));
        // Both handlers clamp the number to 0 to 5: at 0, "-" computes Math.Max(0, -1) and stays
        // at 0.
        less.Clicked += () => number.Value = Math.Max(0, number - 1);
        more.Clicked += () => number.Value = Math.Min(Stars, number + 1);
        // A copy of the number for the localized text. It gets the current value now, and the
        // handler below passes on later changes.
        var shown = new IntVariable { Value = number };
        number.OnChange += (value, _) => shown.Value = value;
        var pill = Ui.Pill(Rect.FromTopLeft(82, 28, 88, 44));
        var text = Ui.Text("Number", Rect.Fill(), new(22), "unlock.level");
        text.Object.Add(new VariableDisplayLocalizationParamsManager { ParamValues = [new("PARAM1", shown)] });
        pill.Object.Add(text);
        foreach (var part in (SceneObject[])[less.Object, more.Object, pill.Object]) panel.Add(part);

        // Indexed by the numeric value of the rule, so the order has to match the enum. A sixth
        // rule would run past the end.
        string[] names = ["at least 3", "above 3", "exactly 3", "at most 3", "below 3"];
        foreach (var rule in Enum.GetValues<ComparisonActivationRule>())
        {
            var condition = new NumberCondition(number) { ActivationRule = rule, ActivationVal = Goal };
            panel.Add(Lamp(names[(int)rule], 20, 96 + (int)rule * 34, condition.Evaluate, lamps));
        }

        // The number condition sets no ActivationRule here, so the "at least 3" in the captions
        // relies on the default rule. Both compounds below share these two objects.
        ICondition[] both = [new SwitchCondition(isOn), new NumberCondition(number) { ActivationVal = Goal }];
        var any = new CompoundCondition { Operator = ConditionConjunction.Any, Conditions = both };
        // Sets no Operator, so the caption "A and at least 3" relies on the default being the one
        // that needs both.
        var all = new ConditionEvaluator { Condition = new CompoundCondition { Conditions = both } };
        var reached = new NumberRequirement(number) { ActivationVal = Stars };
        // Switch A starts on, so this lamp starts dark until A has been switched off.
        var wasOff = new SwitchRequirement(isOn) { ActivationRule = BoolActivationRule.IsFalse };
        panel.Add(Lamp("A or at least 3", 260, 24, any.Evaluate, lamps));
        panel.Add(Lamp("A and at least 3", 260, 58, all.Evaluate, lamps));
        panel.Add(Lamp("5 was reached", 260, 92, () => reached.CheckUnlocked(), lamps));
        panel.Add(Lamp("A was off", 260, 126, () => wasOff.CheckUnlocked(), lamps));
        AddView(panel, new() { Condition = new NumberCondition(number) { ActivationRule = ComparisonActivationRule.LessOrEqualsTo, ActivationVal = Goal } });
        return panel;
    }

    /// <summary>
    /// Adds three stars and a lamp. Each of them demonstrates a different component that checks the condition
    /// <paramref name="atMostGoal"/>. A button hides and shows all four.
    /// </summary>
    static void AddView(SceneObject panel, SharedConditionSO atMostGoal)
    {
        // The four components share this one wrapper, so they differ in when and how they check,
        // not in what they check.
        var rule = new SharedCondition { ConditionSO = atMostGoal };
        SceneObject first = Star(0), lasting = Star(1), shown = Star(2);
        first.Add(new CreationConditionEnabler { Condition = rule });
        lasting.Add(new ConditionalDisabler { EnabledIfTrue = rule });
        var lamp = Light(Rect.FromTopLeft(150, 14, 34, 34));
        lamp.Object.Add(new ToggleByCondition { Toggle = lamp, Condition = rule });
        // Its object lies beside the view and not inside it, so it is linked by hand through the
        // list of the FakeParentViewBehaviour.
        var ground = new ViewCanvasGroupBehaviour { LinkType = ViewBehaviourLinkType.Manual };
        // Sits on the parent of the star that it controls. On the star itself, it would be
        // switched off together with it.
        var enabler = new OnShowConditionEnabler { Condition = rule, ObjectToEnable = shown };
        var view = new SceneObject("View", Rect.FromTopLeft(396, 182, 194, 62))
        {
            new FakeParentViewBehaviour { ManualChildViewBehaviours = [ground, enabler] },
            first, lasting, new SceneObject("Enabler", Rect.Fill()) { enabler, shown }, lamp,
        };
        // Added before the view and with the same rectangle, so that it lies behind the stars.
        panel.Add(new SceneObject("Ground", view.Rect) { new CanvasGroup(), ground, Ui.Decoration("Row", Rect.Fill(), Sprites.Row) });
        panel.Add(view);
        var button = Button("View", Rect.FromTopLeft(260, 182, 126, 62));
        button.Clicked += () => view.Active = !view.Active;
        panel.Add(button);

        static SceneObject Star(int index) => Ui.Decoration("Star", Rect.FromTopLeft(8 + index * 46, 9, 44, 44), Sprites.RatingStar).Object;
    }

    /// <summary>
    /// Creates a panel with examples of an <see cref="AStateValuePreset"/>. Three buttons make a large star look asleep, awake or proud. In
    /// a row of small stars, <paramref name="number"/> stars are lit. One more button switches three lamps at the same time.
    /// </summary>
    static SceneObject Presets(OInt number)
    {
        var panel = Panel(552, 280);
        var star = Ui.Decoration("Star", Rect.FromTopLeft(34, 30, 150, 150), Sprites.LevelUpStar).Object;
        var light = star.Add(new CanvasGroup());
        var moon = Light(Rect.FromTopLeft(20, 20, 34, 34));
        // What "Awake" and "Proud" have in common: the moon is off and the star is fully opaque.
        // Both states apply it through StatePresetApply.
        var awake = star.Add(new StatePresetBehaviour { StatePreset = [new ToggleableStatePreset(moon, false), new CanvasGroupAlphaPreset(light, 1)] });
        var pin = Ui.Decoration("Picture", Rect.Fill(), Sprites.Pin).Object;
        var mark = new SceneObject("Mark", Rect.FromTopLeft(0, 0, 30, 30)) { pin };
        // The animation pops the pin, while the presets move its parent, the mark. The two
        // therefore don't write to the same object.
        var hop = mark.Add(new Animator().With(new State("Rest", new Clip(0.1f)), new State("Hop", new Clip(0.4f).Pop(pin, 1.5f, 0, 0.4f)).After("Rest")));
        string[] moods = ["Asleep", "Awake", "Proud"];
        // Needed before the states below, whose presets refer to the buttons. The step of 190 is
        // also used in Mood to move the mark: mood 0 gives -190, mood 1 gives 0 and mood 2 gives
        // 190.
        Button[] buttons = [.. moods.Select(static (mood, i) => Button(mood, Rect.FromTopLeft(20 + i * 190, 202, 180, 62)))];
        // Each state sets the moon, the opacity, the star, the mark and the buttons. A state that
        // left one out would keep what the previous mood had set.
        var looks = star.Add(new MultiStatePresetBehaviour
        {
            CurrentState = "Awake",
            StatePresets = new Dictionary<string, IReadOnlyList<AStateValuePreset>>
            {
                ["Asleep"] = [new ToggleableStatePreset(moon, true), new CanvasGroupAlphaPreset(light, 0.5f), .. Mood(0, turn: -80, size: 0.7f, middle: 0.65f)],
                ["Awake"] = [new StatePresetApply(awake), .. Mood(1, turn: 0, size: 0.85f, middle: 0.5f)],
                ["Proud"] = [new StatePresetApply(awake), .. Mood(2, turn: 12, size: 1.1f, middle: 0.5f)],
            },
        });
        foreach (var part in (SceneObject[])[moon.Object, star, mark]) panel.Add(part);
        // Pairs the buttons with their moods by position. The mood is also the key into
        // StatePresets, so the two spellings have to agree.
        foreach (var (button, mood) in buttons.Zip(moods))
        {
            button.Clicked += () => looks.ApplyState(mood);
            panel.Add(button);
        }

        var reached = panel.Add(new ToggleItemsGroup { Items = [.. Enumerable.Range(0, Stars).Select(i => Star(panel, i))] });
        // Called once by hand, because OnChange reports later changes and not the value the number
        // starts with.
        reached.Setup(0, number);
        number.OnChange += (value, _) => reached.Setup(0, value);

        // The button changes this one object. The three lamps follow through their switchers,
        // without the button knowing them.
        var everywhere = new GlobalToggleState { State = true };
        var flip = Button("Everywhere", Rect.FromTopLeft(220, 110, 190, 62));
        flip.Clicked += () => everywhere.State = !everywhere.State;
        panel.Add(flip);
        foreach (float x in (float[])[436, 486, 536])
        {
            var lamp = Light(Rect.FromTopLeft(x, 124, 34, 34));
            lamp.Object.Add(new ToggleStateExternalSwitcher { GlobalToggleState = everywhere });
            panel.Add(lamp);
        }
        return panel;

        // A large star can look asleep (mood 0), awake (1) or proud (2). Returns the changes that turn and scale the star, and mark the
        // button for this mood.
        IEnumerable<AStateValuePreset> Mood(int mood, float turn, float size, float middle) =>
        [
            new TransformRotationPreset(star, new(0, 0, turn), setLocal: true),
            new UiRectPivotPreset(star, new(0.5f, middle)),
            new TransformScalePreset(star, new(size)),
            new TransformPositionPreset(mark, new(mood * 190 - 190, -47, 0), setLocal: true),
            new AnimatorPlayPreset(hop, "Hop"),
            .. buttons.Select((button, i) => new SelectableInteractablePreset(button, i != mood)),
        ];
    }

    /// <summary>
    /// Creates one small star. Both states swap the sprite of the same image, so no second object
    /// is needed for the lit star.
    /// </summary>
    static ToggleState Star(SceneObject panel, int index)
    {
        var dark = Ui.Decoration("Star", Rect.FromTopLeft(220 + index * 70, 30, 64, 64), Sprites.RatingStarOff);
        panel.Add(dark);
        return dark.Object.Add(new ToggleState
        {
            OnStateValuePresets = [new ImageSpritePreset(dark, Sprites.RatingStar)],
            OffStateValuePresets = [new ImageSpritePreset(dark, Sprites.RatingStarOff)],
        });
    }

    static SceneObject Panel(float y, float height) =>
        new("Panel", Rect.FromTopLeft(0, y, 600, height)) { Ui.Decoration("Ground", Rect.Fill(), Sprites.Inset) };

    static Button Button(string text, Rect rect)
    {
        var button = Ui.Button(text, rect, Buttons.Neutral.Small, new(24), out var label);
        label.Text = text;
        return button;
    }

    /// <summary>
    /// Also records the light with its rule in the list. The rule is not evaluated here, so the
    /// light shows its off sprite until RuleLamps sets it.
    /// </summary>
    static SceneObject Lamp(string text, float x, float y, Func<bool> rule, List<RuleLamp> lamps)
    {
        var light = Light(Rect.FromTopLeft(0, 0, 30, 30));
        var name = Ui.Line("Name", 40, 23, 200, new TextStyle(22).OnCream);
        name.Text = text;
        lamps.Add(new(light, rule));
        return new("Lamp", Rect.FromTopLeft(x, y, 240, 30)) { light, name };
    }

    /// <summary>
    /// Creates a lamp that changes its sprite with its state. It serves the rule lamps as well as
    /// the lights that are driven by other components.
    /// </summary>
    static ToggleState Light(Rect rect)
    {
        var lamp = Ui.Decoration("Light", rect, Sprites.LampOff);
        return lamp.Object.Add(new ToggleState
        {
            OnStateValuePresets = [new ImageSpritePreset(lamp, Sprites.LampOn)],
            OffStateValuePresets = [new ImageSpritePreset(lamp, Sprites.LampOff)],
        });
    }
}
