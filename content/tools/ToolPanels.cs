/*
 * Builds the panels that ToolsWindow puts among its rows, and the density map that one of its
 * buttons hands to DebugDensityMap. Each method creates its labels, buttons or pictures and passes
 * the same objects to a component of the game, which connects them to the running game. The
 * methods keep nothing between calls, so every call yields a separate panel. Plain texts, small
 * buttons and rows come from ToolParts.
 */
using static Content.ToolParts;

namespace Content;

/// <summary>Creates the developers' tools that display something about the running game.</summary>
static class ToolPanels
{
    public static readonly Template<DensityMapDebugPreview> DensityMap = new(() =>
    {
        // The approximate result of FreeSpaceSearch.GetDensity for a cell with two animals. From this value on, the colour of the cell is
        // opaque.
        const float crowded = 0.2f;
        // The gradient has a single colour key, so only the opacity varies with the density: it is
        // 0 at 0 and reaches 1 at 0.2, which makes a cell of 0.1 about half opaque.
        return new SceneObject("DensityMap", default).Add(new DensityMapDebugPreview
        {
            CellTemplate = new(() =>
            {
                var cell = Ui.Plain("Cell", default, default);
                cell.Object.Add(Ui.Text("Number", Rect.Fill(), new TextStyle(14) { Effect = TextEffect.Plain }));
                return cell;
            }),
            DensityGradient = new([(0, Colors.CrossedOut)], [(0, 0), (crowded, 1)]),
        });
    });

    /// <summary>Creates a display of the player's money, in the currency of the current game mode.</summary>
    public static SceneObject Purse()
    {
        const float seconds = 0.3f;
        var icon = Ui.Icon(Sprites.Coin, 38);
        var amount = Ui.Text("Amount", default, new TextStyle(24).OnCream);
        // The animator is created before the item that uses it, with the names that
        // WindowPrimaryCurrencyItem itself defines, so that both sides agree on them.
        var animator = new Animator(WindowPrimaryCurrencyItem.Gained, WindowPrimaryCurrencyItem.Spent);
        // The pulses differ only in their sign, 0.3 for a gain and -0.3 for spending, and each
        // fills the whole length of its clip. Idle has a clip of length 0 and leaves the icon
        // alone.
        animator.With(
            Changing("Idle", new Clip(0)),
            Changing(WindowPrimaryCurrencyItem.Gained, new Clip(seconds).Pulse(icon.Object, 0.3f, 0, seconds)),
            Changing(WindowPrimaryCurrencyItem.Spent, new Clip(seconds).Pulse(icon.Object, -0.3f, 0, seconds)));
        // The initializer adds its parts from top to bottom. The CurrencyController has to stand
        // before the WindowPrimaryCurrencyItem, because Assign sets counter there and the next
        // entry reads it.
        return new SceneObject("Purse", default)
        {
            Ui.CentredRow(6),
            new LayoutElement { MinSize = new(170, -1) },
            icon,
            amount,
            animator,
            new CurrencyController { CurrencyImage = icon, TextField = amount, IsOnCream = true }.Assign(out var counter),
            new WindowPrimaryCurrencyItem { CurrencyController = counter, Animator = animator },
        };

        // Each state gets both transitions, even the one to itself, so a gain or a payment can
        // start its pulse from whichever state is current. No transition leads back to Idle.
        static State Changing(string name, Clip clip) => new State(name, clip)
            .On(WindowPrimaryCurrencyItem.Gained, WindowPrimaryCurrencyItem.Gained)
            .On(WindowPrimaryCurrencyItem.Spent, WindowPrimaryCurrencyItem.Spent);
    }

    /// <summary>Creates a table with a line for each special offer, below a line with captions.</summary>
    public static SceneObject Offers()
    {
        // The first line keeps its initial texts as captions: its info is discarded here, so
        // DebugOffersWindow never receives it.
        var table = new SceneObject("Offers", default) { new Column { ChildForceExpandHeight = false }, Line(out _) };
        var lines = new List<DebugOfferInfo>();
        // Only the number of offers matters here. The window component gets as many infos as there
        // are offers, in the order of the lines; without offers, just the captions remain.
        foreach (var _ in SpecialOffersManager.SpecialOffers)
        {
            table.Add(Line(out var line));
            lines.Add(line);
        }
        // Add returns the added component, and its Object leads back to the table.
        return table.Add(new DebugOffersWindow { OfferInfos = lines }).Object;

        static SceneObject Line(out DebugOfferInfo info)
        {
            const float number = 96;
            // The same five labels are used twice: info holds them for DebugOffersWindow, and the
            // object below shows them. The offer's name has no width and therefore takes what the
            // four columns of 96 leave over, which keeps the columns aligned from line to line.
            info = new(Text("offer"), Text("bought", number), Text("missed", number), Text("success", number), Text("weight", number))
            {
                NormalColor = Colors.TextOnCream,
                Grey = Colors.QuietText with { A = 0.5f },
            };
            return new("Offer", default)
            {
                new Row { ChildForceExpandWidth = false },
                new LayoutElement { MinSize = new(-1, 34) },
                info.OfferID,
                info.BoughtCount,
                info.ExpiredCount,
                info.SuccessRate,
                info.Weight,
            };
        }
    }

    /// <summary>
    /// Creates arrow buttons to choose one of the game's timers, and below them the state and remaining time of that timer.
    /// </summary>
    public static SceneObject Timers()
    {
        Button previous = Button("<"), next = Button(">");
        Label name = Text(width: 270), state = Text(width: 130), time = Text(width: 120);
        // The display and the debug panel must share this one controller, so that the time shown
        // belongs to the timer chosen with the arrows.
        var controller = new TimerController();
        // The second row has an empty name, which still takes up the width of a name, so its parts
        // begin below the first arrow. Labels have fixed widths, and the buttons share the rest of
        // each row.
        return new("Timers", default)
        {
            new Column { ChildForceExpandHeight = false },
            controller,
            new TimerDisplay { TimeText = time, TimerController = controller, DisplayFormat = TimerDisplayFormat.Digital },
            new TimerDebugPanel { TimerController = controller, Previous = previous, Next = next, NameDisplay = name, StateDisplay = state },
            Row("Timers", previous.Object, name.Object, next.Object),
            Row("", state.Object, time.Object, Tool("+1 h", new DebugTimerClock { Time = TimeSpan.FromHours(1) }),
                Tool("+1 day", new DebugTimerClock { Time = TimeSpan.FromDays(1) })),
        };
    }

    /// <summary>Creates a switch between 30 and 60 frames per second. Its knob is on the right for 60.</summary>
    public static SceneObject FrameRate()
    {
        // The knob is 50 wide in a track of 98. Its left edge at 3 leaves a margin of 3 on the
        // left, and at 45 its right edge is at 95, which leaves 3 on the right. Change these
        // numbers together with the sizes below.
        const float slow = 3, fast = 45, seconds = 0.2f;
        var button = new Button();
        var animator = new Animator();
        return new("FrameRate", default)
        {
            new LayoutElement { MinSize = new(98, 56), PreferredSize = new(98, 56) },
            button,
            Ui.Picture("Track", Rect.Fill(), Sprites.SwitchOn),
            Ui.Decoration("Knob", Rect.FromTopLeft(slow, 2, 50, 52), Sprites.SwitchKnob).Assign(out var knob),
            animator.With(
                new State(FrameRateAnimatedToggleDisplay.ToggleAnimation1ID, new Clip(seconds).Move(Slide, slow, fast, ease: Eases.OutCubic)),
                new State(FrameRateAnimatedToggleDisplay.ToggleAnimation2ID, new Clip(seconds).Move(Slide, fast, slow, ease: Eases.OutCubic))),
            new FrameRateAnimatedToggleDisplay { Button = button, Animator = animator },
        };

        // Converts the left edge to the knob's centre by adding half of its width of 50: 3 becomes
        // 28, and 45 becomes 70. The knob is assigned in the initializer above, so this may only
        // run once that is complete.
        void Slide(float left) => knob.Object.SetX(left + 25);
    }

    /// <summary>
    /// The label carries the LogDisplay that writes to it, so returning the label's object is
    /// enough. Long lines wrap, and the text starts at the top left.
    /// </summary>
    public static SceneObject LatestLines()
    {
        var lines = Ui.Text("Log", default, new TextStyle(20) { Font = FontFace.Medium, Wraps = true }.OnCream);
        lines.Align = Anchor.TopLeft;
        lines.Object.Add(new LogDisplay { Label = lines });
        return lines.Object;
    }
}
