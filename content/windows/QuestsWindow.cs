/*
 * Builds the window in which the player follows quests, claims their rewards or gives them up.
 * Window makes an empty column and a strip for the refill timer, then hands the column and the
 * strip's toggle to a QuestsTab, together with the templates Entry for a quest and FreeSlot for an
 * open place. Refill must run before the controller is built, because the tab needs its toggle.
 * Entry wires its buttons and texts to a QuestEntryDisplay, which also gets Drop, the question
 * about cancelling a quest.
 */
namespace Content;

public static class QuestsWindow
{
    /// <summary>
    /// Pitch is the height of a slot including its gap: the ground of a quest is 154 high, so 12
    /// units stay free, or 4 when a claimable row grows to 162. The list is 5 * 166 = 830 high,
    /// room for five rows.
    /// </summary>
    const float Width = 590, Pitch = 166;

    static readonly Asset<ConfirmationWindowSetup> Drop = new(() => new()
    {
        TitleTerm = "quests.drop",
        MainTextTerm = "quests.drop.text",
        NoTerm = "quests.drop.no",
        YesTerm = "quests.drop.yes",
    });

    static readonly Template FreeSlot = new(() => new SceneObject("FreePlace", Rect.At(Anchor.Top, 0, 0, Width, Pitch))
    {
        Ui.Decoration("Ground", Rect.FromTopLeft(0, 10, Width, 115.3f), Sprites.EmptyRow),
        Ui.Text("Text", Ui.OnBaseline(new(26), Width / 2, 77), new TextStyle(26).OnCream with { Color = Colors.QuietText }, "quests.soon"),
    });

    static readonly Template<QuestEntryDisplay> Entry = new(() =>
    {
        // Go, Watch and NotYet share this place, so they would cover one another if shown
        // together. It ends at 353 + 152 = 505, just before Cancel at 510. Claim ends at 571, over
        // the place of Cancel, which works because the two belong to opposite toggle states.
        var buttonRect = Rect.FromTopLeft(353, 61, 152, 84);
        var quiet = new TextStyle(22) { Font = FontFace.Medium }.OnCream with { Color = Colors.QuietText };
        var bar = Ui.Bar("Progress", Rect.FromTopLeft(24.1f, 88.1f, 309.7f, 37.7f), Sprites.TimeFill);
        bar.SetDeltaFill(0);
        var claim = Ui.Button("Claim", Rect.FromTopLeft(353, 61, 218, 84), Buttons.Yes, TextStyles.Button, "quests.claim");
        var go = Ui.Button("Go", buttonRect, Buttons.Shop, TextStyles.Button, "quests.go");
        var watch = Ui.Button("Watch", buttonRect, Buttons.Video, new(27), "quests.watch", Sprites.Video, 36);
        watch.Object.Add(new VideoButtonWithErrorMessage { Button = watch, LocationID = "quest" });
        var notYet = Ui.Button("NotYet", buttonRect, Buttons.Yes, TextStyles.Button, "quests.claim");
        // Has the caption and style of Claim, but seems locked; it uses the narrower place so that
        // Cancel fits beside it.
        notYet.Get<ButtonFace>()!.SeemsLocked = true;
        var cancel = Ui.SmallButton("Cancel", Rect.FromTopLeft(510, 70, 64, 64), Buttons.Neutral, Sprites.Close, 28);
        // One parent for the four buttons of an unfinished quest, so that the toggle below can
        // switch them in one step.
        var underway = new SceneObject("Underway", Rect.Fill()) { notYet, go, watch, cancel };
        var buttons = new CanvasGroup();
        var badge = Ui.Decoration("New", default, Sprites.NewBadge).Object;
        badge.Add(new LayoutElement { MinSize = new(67.9f, 39.9f) });
        badge.Add(Ui.Text("Text", Rect.Centre(0, 0), TextStyles.Badge with { Size = 21 }, "new"));
        var content = new SceneObject("Content", Rect.Centre(Width, Pitch))
        {
            Ui.Decoration("Ground", Rect.Centre(Width, 154, 0, 6), Sprites.Row).Assign(out var ground),
            new SceneObject("Head", Rect.FromTopLeft(25, 11.2f, 330, 40))
            {
                new Row { Spacing = 17, ChildAlignment = Anchor.Left, ChildForceExpandWidth = false, ChildForceExpandHeight = false },
                Ui.Text("Title", default, new TextStyle(28).OnCream, "").Assign(out var title),
                badge,
            },
            Ui.Text("Description", Rect.FromTopLeft(25, 43.3f, 310, 40), quiet, "").Assign(out var description),
            bar,
            Ui.Text("Count", Ui.OnBaseline(TextStyles.Bar, 179, 115), TextStyles.Bar).Assign(out var count),
            Ui.Decoration("Currency", Rect.FromTopLeft(363, 9, 44, 44), Sprite.Empty).Assign(out var currency),
            Ui.Line("Reward", 415, 41, 160, TextStyles.Row.OnCream).Assign(out var reward),
            new SceneObject("Buttons", Rect.Fill()) { buttons, underway, claim },
        };
        description.Align = Anchor.Left;
        // Each target appears in both lists, so that nothing of one state remains in the other; a
        // new preset needs its counterpart too. When on, the ground grows from 590 × 154 to 598 ×
        // 162, and Claim replaces the whole Underway group, Cancel included.
        var claimable = new ToggleState
        {
            OnStateValuePresets =
            [
                new ImageSpritePreset(ground, Sprites.ReadyRow),
                new UiRectSizeDeltaPreset(ground.Object, new(Width + 8, 162)),
                new ImageSpritePreset(bar.MainFillImage, Sprites.DoneFill),
                new SceneObjectActivePreset(claim.Object, true),
                new SceneObjectActivePreset(underway, false),
            ],
            OffStateValuePresets =
            [
                new ImageSpritePreset(ground, Sprites.Row),
                new UiRectSizeDeltaPreset(ground.Object, new(Width, 154)),
                new ImageSpritePreset(bar.MainFillImage, Sprites.TimeFill),
                new SceneObjectActivePreset(claim.Object, false),
                new SceneObjectActivePreset(underway, true),
            ],
        };
        // Add returns the component it was given, so the template yields the QuestEntryDisplay
        // rather than the object. Title and description must carry a Localize, since the results
        // of Get are passed on without a check for null.
        return new SceneObject("Quest", Rect.At(Anchor.Top, 0, 0, Width, Pitch)) { claimable, content }.Add(new QuestEntryDisplay
        {
            ContentWrapper = content,
            Buttons = buttons,
            TitleLocalize = title.Get<Localize>()!,
            DescLocalize = description.Get<Localize>()!,
            DescParams = description.Object.Add(new TermParameters()),
            ProgressText = count,
            ProgressFill = bar,
            RewardDisplay = reward.Object.Add(new CurrencyDisplay { TextField = reward, CurrencyImage = currency, IsOnCream = true }),
            ClaimableState = claimable,
            ClaimButton = claim,
            RedirectButton = go,
            WatchAdButton = watch,
            FakeClaimButton = notYet,
            CancelButton = cancel,
            CancelConfirmation = Drop,
            NewRibbon = badge,
            MultiplyReward = new() { HintTerm = "quests.more", VideoLocationID = "questReward" },
        });
    });

    public static readonly Template<QuestsWindowController> Window = new(() =>
    {
        var close = Ui.CloseButton(Rect.FromTopLeft(626, 128, 72, 74));
        close.Object.Add(new CloseWindowButton());
        // The column leaves the size of its children alone, so rows keep the Width and Pitch of
        // their templates.
        var list = new SceneObject("Quests", Rect.FromTopLeft(65, 275, Width, 5 * Pitch))
        {
            new Column { ChildControlWidth = false, ChildControlHeight = false, ChildForceExpandHeight = false },
        };
        var refill = Refill(out var full);
        return SharedWindow.Build(
            new QuestsWindowController
            {
                SendScreenViewEvent = true,
                FeatureID = FeatureIDs.Quests,
                Tabs = [list.Add(new QuestsTab { EntriesParent = list, EntryTemplate = Entry, EmptySlotTemplate = FreeSlot, FullState = full })],
            },
            Rect.FromTopLeft(27, 143, 666, 1036),
            Ui.Sign(Rect.FromTopLeft(204, 92, 312, 104), TextStyles.BigButton, "quests"),
            close.Object,
            list,
            refill);
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new()
    {
        ID = WindowID.Quests,
        Template = Window,
        PreloadSetting = WindowPreloadSetting.LoadAndStore,
    });

    /// <summary>
    /// Creates a text with the time until new quests come. If there is no room for them and no reward to claim, the text asks the player to
    /// cancel a quest.
    /// </summary>
    static SceneObject Refill(out ToggleState full)
    {
        var timer = new TimerControllerInWindow { Timer = { TimerID = QuestsManager.RefillTimerID } };
        var style = new TextStyle(24).OnCream;
        var time = Ui.Text("Time", default, style);
        var pill = new SceneObject("Pill", Rect.Fill())
        {
            Ui.Decoration("Ground", Rect.Fill(), Sprites.Inset),
            Ui.Decoration("Clock", Rect.FromTopLeft(17, 6, 36, 36), Sprites.Clock),
            new SceneObject("Line", Rect.Fill(33, 0, 0, 0))
            {
                Ui.CentredRow(7), Ui.Text("Caption", default, style, "quests.refill"), time,
            }.Assign(out var line),
            Ui.Text("Full", Rect.Fill(58, 0, 12, 0), style, "quests.full").Assign(out var hint),
        };
        // When on, the hint replaces the caption and the time; they lie in the same pill and would
        // overlap if shown together. The toggle leaves through the out parameter, so that the tab
        // can set it.
        full = pill.Add(new ToggleState
        {
            OnStateValuePresets = [new SceneObjectActivePreset(line, false), new SceneObjectActivePreset(hint.Object, true)],
            OffStateValuePresets = [new SceneObjectActivePreset(line, true), new SceneObjectActivePreset(hint.Object, false)],
        });
        var arrow = Ui.Decoration("Arrow", Rect.Centre(64, 64), Sprites.ArrowDown).Object;
        pill.Add(arrow);
        arrow.Add(new TutorialArrowController()).Initialize(pill, new(1, -1, 1), 70, ArrowDirection.ToUp);
        arrow.Add(new Canvas { SortingOrder = Managers.AboveTutorials });
        // Set up first and then hidden, the arrow is passed to the tutorial together with the pill
        // it belongs to.
        arrow.Active = false;
        // The timer and the component that switches the pill sit on the parent, outside the object
        // that gets hidden. The hint and the arrow are children of the pill, so they vanish with
        // it.
        return new("Refill", Rect.FromTopLeft(179, 213, 361.9f, 47.9f))
        {
            timer,
            pill,
            new TimerDisplay { TimeText = time, TimerController = timer },
            new SetActiveWhileTimerIsRunning { TimerController = timer, ControlledObjects = [pill] },
            QuestsTutorial.Assigner(pill, arrow),
        };
    }
}
