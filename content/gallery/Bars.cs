/*
 * Shows bars and amounts in five groups that Build puts side by side: progress bars, a level bar,
 * money, a town and a graph of rivals. The groups share no state with each other. Within Progress,
 * one value drives all the bars, whereas Town keeps its own small saved state and redraws from it
 * after each click. Level and Money read GameMode.Current while they are being built, so a game
 * mode must be current by then.
 */
using System.Globalization;

namespace Content;

public static class Bars
{
    const float BarWidth = 420, BarHeight = 44;

    /// <summary>
    /// The gallery finds exhibits by their type and orders their buttons by Number, so this one
    /// needs no registration elsewhere. Its button reads XI.
    /// </summary>
    public static readonly Asset<Exhibit> Exhibit = new(() => new() { Number = 11, Title = "Bars", Template = new(Build) });

    static SceneObject Build() => new("Exhibit", Rect.Fill()) { Progress(), Level(), Money(), Town(), Rivals() };

    /// <summary>Creates several progress bars and a disc that show the same progress in different ways.</summary>
    static SceneObject Progress()
    {
        // The same start goes to all three controllers, so that the bars agree before the first
        // click. One press of plus then takes them from 0.4 to 0.6.
        const float start = 0.4f, step = 0.2f;
        var marked = Ui.Bar("Marked", Rect.FromTopLeft(0, 0, BarWidth, BarHeight), Sprites.WhiteFill);
        var number = Ui.Text("Number", Rect.FromTopLeft(0, 0, BarWidth, BarHeight), TextStyles.Bar);
        var delta = number.Object.Add(new DeltaProgressBarController { ProgressBarView = marked, Progress = start });
        // This component is given no reference to delta. It sits on the same object, so keep the
        // two together.
        number.Object.Add(new DeltaProgressBarColorController { IncreasingColor = Colors.Reached, DecreasingColor = Colors.CrossedOut });
        marked.SetMainFillColor(Colors.Diamonds);
        // With 8 on the left and a width of 420 - 16 = 404, this bar ends 8 before the right end
        // of the marked bar.
        var coloured = Filled(Rect.FromTopLeft(8, 62, BarWidth - 16, 24));
        var plain = coloured.Object.Add(new BasicProgressBarController { FillImage = coloured, Progress = start, Duration = 1 });
        coloured.Object.Add(new ProgressBarGradientColorController { EmptyColor = Colors.CrossedOut, FullColor = Colors.Reached });
        // No controller fills this bar. LinkedFill below copies to it from coloured, so it follows
        // that bar's animation too.
        var linked = Filled(Rect.FromTopLeft(8, 96, 584, 14));
        linked.Color = Colors.Xp;
        var round = Ui.Decoration("Fill", Rect.Fill(), Sprites.SwitchKnob);
        (round.Kind, round.From, round.Color) = (ImageKind.Radial, Side.Bottom, Colors.Reached);
        // The disc is centred on the marked bar: 420 / 2 - 36 = 174 puts its middle at 210, and
        // -14 + 36 = 22 is half the bar's height.
        var disc = Ui.Decoration("Round", Rect.FromTopLeft(BarWidth / 2 - 36, -14, 72, 72), Sprites.SwitchKnob);
        disc.Color = Colors.QuietText;
        // The radial fill is a child of the disc, so it appears and disappears with it when the
        // form is switched.
        disc.Object.Add(round);
        // The controller lives on the object of linked but fills round. It keeps running while the
        // disc is hidden, because its own object stays active.
        var ring = linked.Object.Add(new BasicProgressBarController { FillImage = round, Progress = start, Duration = 1 });
        var forms = new NextUnitProgressBarSwitcher
        {
            Presets = [new(NextUnitProgressBarType.Horizontal, marked.Object), new(NextUnitProgressBarType.Circular, disc.Object)],
        };
        // "only mark it" changes delta alone. The other bars keep their value until the next plus
        // or minus, when Go hands them delta's new one. "round or long" needs no flag of its own,
        // as it looks at whether the disc is active and asks for the other form.
        return new("Progress", Rect.FromTopLeft(0, 0, 600, 190))
        {
            marked, disc, number, coloured, linked, forms,
            new LinkedFill { Fill = linked, Source = coloured },
            new ProgressBarPercentageDisplay { ProgressBarController = delta, ValueText = number },
            Button("−", Rect.FromTopLeft(440, 0, 74, 58), () => Go(-step)),
            Button("+", Rect.FromTopLeft(522, 0, 74, 58), () => Go(step)),
            Button("only mark it", Rect.FromTopLeft(0, 126, 200, 56), () => delta.StaticProgress = start),
            Button("move or not", Rect.FromTopLeft(212, 126, 200, 56), () => delta.Animate = !delta.Animate),
            Button("round or long", Rect.FromTopLeft(424, 126, 172, 56),
                () => forms.ApplyPreset(disc.Object.Active ? NextUnitProgressBarType.Horizontal : NextUnitProgressBarType.Circular)),
        };

        // The chain runs from right to left: delta is raised first, and the sum is then given to
        // plain and ring. From 0.4, a way of 0.2 sets all three to 0.6.
        void Go(float way) => ring.Progress = plain.Progress = delta.Progress += way;
    }

    /// <summary>
    /// Creates a bar that shows the player's level in place of the money. Only the developers' gallery has such a bar so far. It is meant
    /// for game modes in which nothing can be bought.
    /// </summary>
    static SceneObject Level()
    {
        var economy = GameMode.Current!.Economy;
        var bar = Ui.Bar("Bar", Rect.FromTopLeft(37, 13, 218, 44), Sprites.XpFill);
        bar.SetDeltaFill(0);
        // The cast stands before the division, because whole numbers would otherwise lose their
        // fraction. For example, 30 of 120 points fill 0.25 of the bar.
        bar.SetMainFill((float)economy.PlayerLevelXP / economy.GetPlayerNextLevelXPRequirement());
        var level = Ui.PlayerLevel(36, 48);
        level.Text = economy.GetPlayerLevel().ToString(CultureInfo.InvariantCulture);
        var rect = Rect.FromTopLeft(0, 205, 260, 72);
        var money = new SceneObject("Money", rect) { Ui.Decoration("Coin", Rect.FromTopLeft(0, 0, 72, 72), Sprites.Coin) };
        // The profile has the same rectangle as the money and starts inactive, so that the two do
        // not cover each other. ComplementaryBarController receives both.
        var profile = new SceneObject("Profile", rect, active: false) { bar, Ui.Decoration("Star", Rect.FromTopLeft(0, 0, 72, 72), Sprites.XpStar), level };
        return new("Level", Rect.Fill()) { money, profile, new ComplementaryBarController { CurrencyItem = money, PlayerProfile = profile } };
    }

    /// <summary>
    /// Creates examples of how money is displayed: an amount between two icons, an amount with a bonus, and coins that fly up after a
    /// click.
    /// </summary>
    static SceneObject Money()
    {
        var style = new TextStyle(24).OnCream;
        // Each icon is 40 wide, so they cover 0 to 40, 124 to 164 and 190 to 230. The texts at 44
        // and 234 start 4 after the icon before them. Move the icons and texts together.
        Image first = Icon(0), last = Icon(124), alone = Icon(190);
        Label amount = Ui.Line("Amount", 44, 45, 80, style), sum = Ui.Line("Sum", 234, 32, 76, style), more = Ui.Line("More", 234, 62, 76, style);
        // This icon belongs to no currency display, so it gets its own switcher. The ID has to fit
        // the RareCurrency amount that is shown next to it.
        alone.Object.Add(new GameModeCurrencyIconSwitcher { GameModeCurrencyID = GameModeCurrencyID.Rare });
        var spray = Ui.Coins("Spray", Rect.FromTopLeft(150, 36, 0, 0));
        var between = amount.Object.Add(new CurrencyDisplayMultiSprite { TextField = amount, CurrencyImages = [first, last], IsOnCream = true });
        var with = sum.Object.Add(new CurrencyAdditionDisplay { TextField = sum, AdditionText = more });
        between.SetCurrency(new CurrencyAmount(GameMode.Current!.PrimaryCurrency, 250));
        with.SetCurrency(new CurrencyAmount(GameMode.Current.RareCurrency, 20));
        with.SetCurrencyAddition(5);
        // The button has no face of its own. The PointerArea on the same object gives it a surface
        // for clicks.
        var press = new Button();
        press.Clicked += () => spray.Emit(12);
        return new("Money", Rect.FromTopLeft(284, 206, 312, 72)) { new PointerArea(), press, first, amount, last, alone, sum, more, spray };

        static Image Icon(float x) => Ui.Decoration("Icon", Rect.FromTopLeft(x, 16, 40, 40), Sprites.Coin);
    }

    /// <summary>
    /// Creates an example of a town with a single building. Clicks on a button raise the town's level, which changes the building's
    /// picture.
    /// </summary>
    static SceneObject Town()
    {
        // The world is not told pointsForLevel, which only scales the bar: 3 points fill 0.3 of
        // it. The number has to agree with the points that the saved data itself asks for per
        // level.
        const int pointsForLevel = 10, pointsForPress = 3;
        var world = new TownWorldStateSaveData();
        // The clicks below address the town by ID 0, so its state has to be added before the first
        // of them.
        world.AddTownStateSaveData(new() { ID = 0 });
        // The sprite IDs 0 to 2 are used as indexes into pictures. A further level with a new ID
        // needs a further picture, or the lookup after a click fails.
        var house = new TownBuildingDefinition(0, [new(0, BuildingSpriteID: 0), new(0, BuildingSpriteID: 1), new(0, BuildingSpriteID: 2)]);
        var pictures = new[] { Sprites.Wrench, Sprites.Shop, Sprites.Podium };

        var points = Ui.Bar("Points", Rect.FromTopLeft(150, 345, 290, BarHeight), Sprites.DoneFill);
        var progress = points.Object.Add(new DeltaProgressBarController { ProgressBarView = points, Progress = 0 });
        var building = Ui.Decoration("Building", Rect.FromTopLeft(0, 290, 130, 130), pictures[0]);
        return new("Town", Rect.Fill())
        {
            building, points,
            Button("+3", Rect.FromTopLeft(460, 338, 136, 58), () =>
            {
                // The points are added first, so that the bar and the picture are both taken from
                // the state after this click.
                world.AddStatusPoints(0, pointsForPress);
                progress.Progress = (float)world.GetStatusPoints(0) / pointsForLevel;
                building.Sprite = pictures[house.GetBuildingSpriteAtLevel(world.GetStatusLevel(0))];
            }),
        };
    }

    /// <summary>
    /// The graph creates its dots from the Dot template, and its margin of 24 keeps it inside the
    /// ground picture.
    /// </summary>
    static SceneObject Rivals() => new("Rivals", Rect.FromTopLeft(0, 440, 600, 400))
    {
        Ui.Decoration("Ground", Rect.Fill(), Sprites.Inset),
        new SceneObject("Graph", Rect.Fill(24)).Add(new LeaderboardGraph
        {
            Dot = new(static () => Ui.Decoration("Rival", Rect.Centre(14, 14), Sprites.SwitchKnob)),
            PlayerColor = Colors.Diamonds,
        }),
    };

    /// <summary>
    /// Creates a bar that fills from the left. It is white so that a colour set later, by the
    /// caller or by a colour controller, shows unchanged.
    /// </summary>
    static Image Filled(Rect rect)
    {
        var fill = Ui.Plain("Fill", rect, Colors.White);
        (fill.Kind, fill.From) = (ImageKind.Filled, Side.Left);
        return fill;
    }

    static SceneObject Button(string caption, Rect rect, Action press)
    {
        var button = Ui.Button(caption, rect, Buttons.Neutral.Small, new(22), out var label);
        label.Text = caption;
        button.Clicked += press;
        return button.Object;
    }
}
