namespace Content;

/// <summary>The parts of the main screen and the shop that recommend other games.</summary>
public static class TitleTemplates
{
    static Rect ButtonRect => Rect.FromTopLeft(11, 1079, 74, 74);

    /// <summary>
    /// Returns the button that recommends other games, one at a time. If the current event also exists as a separate game, a button for
    /// that game can appear instead.
    /// </summary>
    public static SceneObject Entry()
    {
        var kind = Buttons.Neutral.Square;
        var letters = new TextStyle(20);
        var icon = AdvertTemplates.Picture(Rect.FromTopLeft(11, 5, 52, 52), 0);
        var contents = new SceneObject("Contents", Rect.Fill(0, 0, 0, kind.Lip))
        {
            icon, Ui.Text("Reward", Ui.OnBaseline(letters, 37, 69.5f), letters).Assign(out var reward),
        };
        Button title = Ui.Button("OtherTitle", ButtonRect, kind, contents),
            game = Ui.SquareButton("WholeGame", ButtonRect, kind, Sprite.Empty, 52, out var world);
        return new("Titles", Rect.Fill())
        {
            title, game,
            new CrossPromoButtonController { Button = title, Icon = icon, Reward = reward },
            new EventFullGameCrossPromoController { FullGameButton = game, EventIcon = world },
        };
    }

    /// <summary>Returns a billboard that recommends another game with a video.</summary>
    /// <param name="y">The upper edge of the billboard in the 720 × 1280 layout.</param>
    public static CrossPromoVidView Billboard(float y)
    {
        TextStyle name = new TextStyle(26).OnCream, tagline = new TextStyle(21) { Font = FontFace.Medium }.OnCream;
        var player = AdvertTemplates.Picture(Rect.FromTopLeft(9, 7, 168, 88), 18);
        var button = new Button();
        var reward = new SceneObject("Reward", Rect.FromTopLeft(359, 28, 76, 36))
        {
            Ui.Decoration("Diamond", Rect.FromTopLeft(0, 0, 36, 36), Sprites.Diamond).Assign(out var money),
            Ui.Line("Amount", 39, 28, 37, name with { Color = Colors.DiamondsOnCream }).Assign(out var amount),
        };
        var board = new SceneObject("Board", Rect.FromTopLeft(139, y, 442, 106).WithPivot(Anchor.Bottom))
        {
            button,
            Ui.Decoration("Shadow", Rect.FromTopLeft(-9, -1, 460, 122), Sprites.ButtonShadow),
            Ui.Picture("Card", Rect.Fill(), Sprites.BoardCard),
            player,
            Ui.Line("Name", 191, 46, 164, name).Assign(out var title),
            Ui.Line("Tagline", 191, 76, 164, tagline).Assign(out var line),
            reward,
        };
        return new SceneObject("Billboard", Rect.Fill()) { board }.Add(new CrossPromoVidView
        {
            Button = button,
            Player = player,
            GameTitle = title,
            Tagline = line,
            RewardDisplay = reward.Add(new CurrencyDisplay { TextField = amount, CurrencyImage = money }),
        });
    }
}
