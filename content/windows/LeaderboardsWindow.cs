/*
 * Builds a window with two tabs, world and event, that share a single list. Row creates the look
 * of an entry; it serves the Entry template, from which a LeaderboardsDisplayController can fill
 * the list, and the separate row for the player. That controller sits on the list and receives the
 * paging buttons, the timer and the terms, while the window's controller receives the tabs and the
 * buttons that jump to a position. Nothing is loaded or ranked here.
 */
namespace Content;

/// <summary>Shows the player's position among the rivals.</summary>
public static class LeaderboardsWindow
{
    /// <summary>
    /// The list is exactly RowsInSight rows high, 7 × 98 = 686, and ends at 332 + 686 = 1018, above
    /// the buttons at 1036. Changing either number moves that edge.
    /// </summary>
    const float Width = 618, Pitch = 98;
    const int RowsInSight = 7;

    /// <summary>A row of the leaderboard. It pops up when it appears, and the rows appear one after another.</summary>
    static readonly Template<LeaderboardEntry> Entry = new(() =>
    {
        var row = Row(Rect.At(Anchor.Top, 0, 0, Width, Pitch));
        // Added here and not in Row, so that the player's own row, which is made by Row directly,
        // doesn't pop up.
        row.Object.Add(Motion.Play(new Clip(0.2f).Pop(row.Object, beyond: 1.02f, 0, 0.2f)));
        return row;
    });

    /// <summary>
    /// Creates a row with all its variants at once: two grounds, a medal, a short and a long
    /// position. LeaderboardEntry gets them and makes the choice, so a new variant must be handed
    /// to it too.
    /// </summary>
    static LeaderboardEntry Row(Rect rect)
    {
        var number = new TextStyle(30).OnCream;
        var style = new TextStyle(28).OnCream;
        // The short position is centred on the medal, 17 + 66 / 2 = 50. The long one starts at 25
        // and may be 140 wide, so it can reach across the face, which starts at 95.
        var row = new SceneObject("Row", rect)
        {
            Ui.Decoration("Ground", Rect.FromTopLeft(4, 5, 610, 88), Sprites.Row).Assign(out var ground),
            Ui.Decoration("PlayersGround", Rect.FromTopLeft(0, 1, Width, 96), Sprites.PlayerRow).Assign(out var playersGround),
            Ui.Decoration("Medal", Rect.FromTopLeft(17, 13, 66, 66), Sprites.GoldMedal).Assign(out var medal),
            Ui.Text("Place", Ui.OnBaseline(number, 50, 58, width: 64), number).Assign(out var position),
            Ui.Line("LongPlace", 25, 58, 140, number).Assign(out var longPosition),
            Ui.Decoration("Face", Rect.FromTopLeft(95, 14, 64, 64), Sprites.Man).Assign(out var face),
            Ui.Line("Name", 175, 57, 270, style).Assign(out var name),
            Ui.Decoration("Currency", Rect.FromTopLeft(459, 29, 36, 36), Sprites.Coin).Assign(out var currency),
            Ui.Line("Amount", 501, 57, 98, style).Assign(out var amount),
        };
        name.IsLiteral = true;
        // PlayerState swaps the two grounds; each state sets both, so that one of them is visible
        // and never the two together. Medals are listed from the first place to the third.
        return row.Add(new LeaderboardEntry
        {
            NameText = name,
            PositionText = position,
            LongPositionText = longPosition,
            Medal = medal,
            Medals = [Sprites.GoldMedal, Sprites.SilverMedal, Sprites.BronzeMedal],
            Face = face.Object.Add(new GameModeSpriteSwitcher()),
            Faces = ProfileWindow.Avatars,
            PlayerState = row.Add(new ToggleState
            {
                OnStateValuePresets = [new SceneObjectActivePreset(ground.Object, false), new SceneObjectActivePreset(playersGround.Object, true)],
                OffStateValuePresets = [new SceneObjectActivePreset(ground.Object, true), new SceneObjectActivePreset(playersGround.Object, false)],
            }),
            LeaderboardValueCurrencyDisplay = row.Add(new CurrencyDisplay { TextField = amount, CurrencyImage = currency, IsOnCream = true }),
        });
    }

    public static readonly Template<LeaderboardsWindowController> Window = new(() =>
    {
        var close = Ui.CloseButton(Rect.FromTopLeft(628, 160, 72, 74));
        close.Object.Add(new CloseWindowButton());
        var tabLock = Ui.Decoration("Lock", Rect.Fill(), Sprites.Lock).Object;
        // Two emblems are needed because the idle and the active tab each have a child of their
        // own. Both images go into EventEmblems, so that the tab keeps its picture when it is
        // selected.
        SceneObject emblem = Emblem(out var image), emblemInFront = Emblem(out var pictureInFront);
        // The lock belongs to the idle tab's emblem; the tab in front has none.
        emblem.Add(tabLock);
        // Idle tabs are buttons, but the active ones are mere scene objects, so there is nothing
        // to press on the tab that is already open.
        Button world = Tabs.Idle(Tabs.Left, Globe(), "leaders.world"), ofEvent = Tabs.Idle(Tabs.Right, emblem, "leaders.event");
        SceneObject worldInFront = Tabs.Active(Tabs.Left, Globe(), "leaders.world"),
            eventInFront = Tabs.Active(Tabs.Right, emblemInFront, "leaders.event");
        var refresh = SmallButton("Refresh", Rect.FromTopLeft(61, 193, 55.9f, 57.9f), Buttons.Neutral, Still(Sprites.Refresh, 13, 10, 30));
        var top = SmallButton("Top", Rect.FromTopLeft(117, 193, 55.9f, 57.9f), Buttons.Extra, Still(Sprites.Podium, 12, 9, 32));
        var mine = Ui.Button("MyPlace", Rect.FromTopLeft(238, 1036, 252, 90), Buttons.Yes, TextStyles.Tab, "leaders.mine");
        // The arrows flank the button for the player's place evenly: the left pair ends at 143 +
        // 82 = 225, 13 before it, and the right pair starts at 503, 13 after its end at 490.
        Button farBack = Arrow("FarBack", 59, Sprites.DoubleArrow, isBack: true), back = Arrow("Back", 143, Sprites.Arrow, isBack: true),
            on = Arrow("On", 503, Sprites.Arrow), farOn = Arrow("FarOn", 587, Sprites.DoubleArrow);
        var note = new TextStyle(22) { Font = FontFace.Medium }.OnCream with { Color = Colors.QuietText };
        var caption = Ui.Line("Listed", 62, 1154, 280, note, "leaders.top");
        // Shared by the TimerDisplay and the list's controller, so the text and the reaction to
        // the end of the event follow the same clock.
        var timer = new TimerControllerInWindow { Timer = { TimerID = EventManager.TimerID } };
        // The pivot at the right makes the text grow to the left from 658. With a width of 300 it
        // starts at 358 at the earliest, clear of the caption, which ends at 62 + 280 = 342.
        var time = Ui.Text("EventTime", Ui.OnBaseline(note, 658, 1154) with { Pivot = Anchor.Right, Size = new(300, 0) }, note, "");
        time.Align = Anchor.Right;
        time.Object.Add(timer);
        time.Object.Add(new TimerDisplay { TimeText = time, TimerController = timer, Parameters = time.Object.Add(new TermParameters()) });

        // Empty at first. The column only stacks the rows and doesn't control their size, so each
        // keeps the 618 × 98 that the template gives it.
        var rows = new SceneObject("Rows", Rect.Top(0))
        {
            new Column { ChildControlWidth = false, ChildControlHeight = false, ChildForceExpandHeight = false },
        };
        var scroll = new ScrollView { Content = rows };
        // Fixed to the bottom of the list, outside the scrolled rows. It comes after View and so
        // covers the seventh place in sight, whatever is scrolled there.
        var player = Row(Rect.At(Anchor.Bottom, 0, 0, Width, Pitch));
        var list = new SceneObject("List", Rect.FromTopLeft(51, 332, Width, RowsInSight * Pitch))
        {
            new SceneObject("View", Rect.Fill()) { new ClipArea(), new PointerArea(), rows, scroll },
            player,
        };
        // The order of the children makes the tabs work: idle tabs come before the sheet, which
        // covers their lower edges, and active ones after it, so that they seem joined to it.
        // Moving the sheet would break this.
        return SharedWindow.BuildWithTabs(
            new LeaderboardsWindowController
            {
                SendScreenViewEvent = true,
                FeatureID = FeatureIDs.Leaderboards,
                Display = list.Add(new LeaderboardsDisplayController
                {
                    LeaderboardEntryTemplate = Entry,
                    Scroll = scroll,
                    PlayerOutsideTheTopAreaEntry = player,
                    TopAreaSizeDisplay = caption.Object.Add(new TermParameters()),
                    EventTimerController = timer,
                    EventTime = time.Get<Localize>()!,
                    EndsInTerm = "leaders.ends",
                    IsOverTerm = "leaders.over",
                    NextOneTerm = "offer.next",
                    RefreshButton = refresh,
                    BackDoublePageButton = farBack,
                    BackPageButton = back,
                    ForwardPageButton = on,
                    ForwardDoublePageButton = farOn,
                }),
                MainLeaderboardActiveStateObj = worldInFront,
                EventLeaderboardActiveStateObj = eventInFront,
                EventButtonLock = tabLock,
                EventEmblems = [image, pictureInFront],
                MainLeaderboardButton = world,
                EventLeaderboardButton = ofEvent,
                YourPositionButton = mine,
                Top10PositionButton = top,
            },
            Rect.FromTopLeft(17, 183, 686, 1026), 160,
            world.Object,
            ofEvent.Object,
            Ui.Decoration("Sheet", Rect.FromTopLeft(38, 318, 644, 856), Sprites.TabSheet).Object,
            worldInFront,
            eventInFront,
            refresh.Object,
            top.Object,
            Ui.Sign(Rect.FromTopLeft(204, 128, 312, 104), TextStyles.BigButton, "leaders"),
            close.Object,
            list,
            farBack.Object,
            back.Object,
            mine.Object,
            on.Object,
            farOn.Object,
            caption.Object,
            time.Object);
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new()
    {
        ID = WindowID.Leaderboards,
        Template = Window,
        PreloadSetting = WindowPreloadSetting.LoadAndStore,
    });

    /// <summary>
    /// Makes a new object on each call, because the idle and the active tab can't share one child.
    /// </summary>
    static SceneObject Globe() => Ui.Icon(Sprites.Globe, 44).Object;

    /// <summary>Creates an event's emblem for a tab. The picture is a little larger than the space that the tab reserves.</summary>
    static SceneObject Emblem(out Image image) => new("Emblem", Rect.Centre(44, 44))
    {
        new LayoutElement { MinSize = new(44) }, Ui.Decoration("Picture", Rect.Centre(50, 50, -1, 1), Sprite.Empty).Assign(out image),
    };

    static Button Arrow(string name, float x, Sprite icon, bool isBack = false)
    {
        var picture = Still(icon, 23, 13, 36);
        // The sprites point onward, so going back needs no pictures of its own. Only the icon is
        // mirrored, not the button; it is centred across the button, 23 + 36 + 23 = 82, and so
        // stays in place.
        if (isBack) picture.LocalScale = new(-1, 1, 1);
        return SmallButton(name, Rect.FromTopLeft(x, 1045, 82, 72), Buttons.Shop, picture);
    }

    static SceneObject Still(Sprite icon, float x, float y, float size) => Ui.Decoration("Icon", Rect.FromTopLeft(x, y, size, size), icon).Object;

    /// <summary>
    /// The contents fill the button, so an icon's position counts from the button's upper left
    /// corner. For "Refresh", 13 + 30 leaves 12.9 of 55.9 at the right, which centres it.
    /// </summary>
    static Button SmallButton(string name, Rect rect, ButtonKind kind, SceneObject icon) =>
        Ui.Button(name, rect, kind.Small, new SceneObject("Contents", Rect.Fill()) { icon });
}
