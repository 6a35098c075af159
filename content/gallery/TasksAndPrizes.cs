/*
 * Builds three independent parts, one above the other: the shop's list of upgrades, an overview of
 * all kinds of quests, and a row of prizes to draw from. Upgrades connects the components of the
 * shop to each other. Tasks asks one sample of each kind for its state. Prizes builds a card for
 * each prize and leaves the draw itself to PrizeDraw.
 */
namespace Content;

public static class TasksAndPrizes
{
    public static readonly Asset<Exhibit> Exhibit = new(() => new() { Number = 17, Title = "Upgrades, tasks and prizes", Template = new(Build) });

    /// <summary>An example of a quest that depends on a town. The game itself has no such quest.</summary>
    sealed class QuestRaiseBuilding : ATownRelatedQuestDefinition;

    static SceneObject Build() => new("Exhibit", Rect.Fill()) { Upgrades(), Tasks(), Prizes() };

    static SceneObject Upgrades()
    {
        const float width = 636, height = 390, scale = 600 / width;
        var content = new SceneObject("Rows", Rect.Top(0));
        var scroll = new ScrollView { Content = content };
        var list = new RecyclingList { Scroll = scroll, Spacing = 5 };
        // The components refer to each other in a chain: the view to the display, the display to
        // the list, the list to the scroll view, and that to the content. Each of them must also
        // be added to the object below.
        var display = new ShopController { Scroller = list, TabUpgrades = new() { UpgradesEntryTemplate = UpgradeTemplates.Row } };
        return new("Upgrades", Rect.FromTopLeft((600 - width) / 2, (scale - 1) * height / 2, width, height))
        {
            new ClipArea(), new PointerArea(), content, scroll, list, display, new UpgradesView { Display = display },
        };
    }

    /// <summary>
    /// Lists one quest of each kind, each with two lamps. The first lamp shows whether the quest is possible in this game. The second lamp
    /// shows whether it makes sense to give the player this quest now.
    /// </summary>
    static SceneObject Tasks()
    {
        const int columns = 2, rowHeight = 29;
        var tasks = new SceneObject("Tasks", Rect.FromTopLeft(0, 385, 600, 290));
        // DistinctBy keeps the first asset of each type. The last three quests are made by hand
        // and are not compared with the assets, so a type that also had an asset would appear
        // twice.
        AQuestDefinition[] kinds =
        [
            .. Assets.All<AQuestDefinition>().DistinctBy(quest => quest.GetType()),
            new QuestResetGameProgress { TitleTerm = "", DescTerm = "", CompletionReward = new() },
            new QuestShareNewUnitDefinition { TitleTerm = "", DescTerm = "", CompletionReward = new() },
            new QuestRaiseBuilding { TitleTerm = "", DescTerm = "", CompletionReward = new() },
        ];
        // The ordinal comparison gives the same order whatever the language of the system. The
        // index is taken after sorting, so it is the place in the list.
        foreach (var (i, quest) in kinds.OrderBy(quest => quest.GetType().Name, StringComparer.Ordinal).Index())
        {
            // Fills the rows from left to right: the index 5 gives row 2 and column 1, at (300,
            // 58). The area has room for 10 rows, that is 20 quests.
            var (row, column) = Math.DivRem(i, columns);
            var name = Ui.Line("Name", 70, 21.5f, 225, new TextStyle(20).OnCream);
            // Cuts off the first five characters without checking them, so the name of each quest
            // type has to begin with "Quest". QuestShareNewUnitDefinition becomes ShareNewUnit
            // before it is made readable.
            name.Text = quest.GetType().Name["Quest".Length..].Replace("Definition", "").ToReadableName();
            tasks.Add(new SceneObject("Task", Rect.FromTopLeft(column * 300, row * rowHeight, 300, rowHeight))
            {
                Lamp(4, quest.IsValid()), Lamp(36, quest.IsViable()), name,
            });
        }
        return tasks;

        static SceneObject Lamp(float x, bool isOn) => Ui.Decoration("Lamp", Rect.FromTopLeft(x, 1.5f, 26, 26), isOn ? Sprites.LampOn : Sprites.LampOff).Object;
    }

    static SceneObject Prizes()
    {
        // The weights add up to 100, so each can be read as a chance in percent. Keep the sum if
        // you change one and still want to read them so.
        WeightedRewardEntry[] prizes =
        [
            new(30, new(RewardTypes.SpeedUp, 150) { VisualSize = RewardVisualSize.Icon }),
            new(27, new(RewardTypes.EarningsMultiplier, 60) { VisualSize = RewardVisualSize.Icon }),
            new(16, new(RewardTypes.TimeSkip, 30) { VisualSize = RewardVisualSize.Minor }),
            new(12, new(RewardTypes.Diamonds, 10) { AmountMax = 20, VisualSize = RewardVisualSize.Icon }),
            new(10, new(RewardTypes.GoldenBoxes, 4) { VisualSize = RewardVisualSize.Icon }),
            new(5, new(RewardTypes.LegendaryBoxes, 1) { VisualSize = RewardVisualSize.Icon }),
        ];
        var sceneObject = new SceneObject("Prizes", Rect.FromTopLeft(0, 680, 600, 160));
        // Pairs each prize with the display on its card, in the order of the cards, so that
        // PrizeDraw can find the card of a prize.
        List<(WeightedRewardEntry, RewardDisplay)> shown = [];
        foreach (var (i, prize) in prizes.Index())
        {
            // The cards are 94 wide and 101 apart, so the sixth ends at 599, just within the width
            // of 600. A seventh would not fit.
            var card = new SceneObject("Prize", Rect.FromTopLeft(i * 101, 0, 94, 96))
            {
                Ui.Decoration("Ground", Rect.Fill(), Sprites.Inset).Assign(out var ground),
                Ui.Decoration("Icon", Rect.Centre(54, 54, 0, 14), Sprite.Empty).Assign(out var icon),
                Ui.Text("Amount", Ui.OnBaseline(new(20), 47, 86, 88), new TextStyle(20)).Assign(out var amount),
                new RewardDisplay().Assign(out var display),
            };
            ground.Color = prize.Reward.RewardType.Skin.GetBackgroundColor();
            // The icon and the amount are created without content. The two components receive the
            // image and the text they are to work on.
            icon.Object.Add(new RewardIconDisplay { Icon = icon });
            amount.Object.Add(new RewardAmountDisplay { AmountText = amount });
            sceneObject.Add(card);
            shown.Add((prize, display));
        }
        // The mark is inactive at first, so no prize looks chosen before the first draw. PrizeDraw
        // receives it together with the cards.
        var mark = Ui.Decoration("Mark", Rect.Fill(), Sprites.PlayerRow).Object;
        mark.Active = false;
        var confetti = Ui.Coins("Confetti", Rect.FromTopLeft(250, 100, 100, 10));
        var draw = Ui.Button("Draw", Rect.FromTopLeft(200, 102, 200, 56), Buttons.Yes.Small, new(24), out var caption);
        caption.Text = "Draw one";
        draw.Object.Add(new PrizeDraw { Prizes = shown, Mark = mark, Confetti = confetti });
        foreach (var part in (SceneObject[])[mark, draw.Object, confetti.Object]) sceneObject.Add(part);
        return sceneObject;
    }
}
