namespace Tests;

/// <summary>Holds the played board beside the artist's picture of it.</summary>
[Collection(OnScreen.Name), Trait("Needs", "screen")]
public class BoardPictureTests : ModeTest
{
    /// <summary>Units breathe, which moves their edges by a unit.</summary>
    const float Limit = 20;

    /// <summary>Those where nothing shines: in the picture, the sixth place lights up for a unit that is held.</summary>
    static readonly int[] Compared = [0, 1, 3, 6, 7, 9, 10, 11];

    public BoardPictureTests() => OnScreen.Require();

    [Fact]
    public void A_full_board_looks_as_it_was_drawn()
    {
        var save = GameModeSaveData.GetSaveData(Skins.Cars.Value.EventGameModePrefix);
        RunToEnd(save.LoadAsync());
        (save.Economy.PlayerLevel, save.Economy.CurrentLastUnitLevelDiscovered) = (13, 14);
        save.Economy.LastPlayerLevelRewardedFor = 13;
        save.Slots.GetOrCreateSlot(11, false);
        int[] levels = [14, 13, 12, 11, 10, 10, 9, 0, 8, 6];
        for (int i = 0; i < 12; i++) save.Slots.GetOrCreateSlot(i, false);
        for (int i = 0; i < levels.Length; i++)
        {
            save.Slots.GetOrCreateSlot(i, false).Content = levels[i] == 0
                ? new UnitBoxSO { UnitLevel = 1, BoxQuality = BoxQuality.Shop }
                : new UnitSO { Level = levels[i], IsEarning = i < 4 };
        }
        using var window = new GameWindow(720, 1280);
        Play(Skins.Cars, economy: Economies.Main);
        Advance(3); // the box stands, and no level is new any more

        // Units breathe, each in its own time, and were drawn between two breaths.
        const int moments = 4;
        var shown = new List<Bitmap>();
        for (int i = 0; i < moments; i++) shown.Add(window.Draw(Run, 2.4f / moments));
        var drawn = Likeness.Target("main-screen");
        foreach (int index in Compared)
        {
            var (difference, at) = shown.Select(moment => Likeness.Worst(Cell(moment, index), Cell(drawn, index))).MinBy(worst => worst.Difference);
            Assert.True(difference < Limit, $"Place {index} differs by {difference:0.0} at {at}.");
        }
    }

    static Bitmap Cell(Bitmap picture, int index)
    {
        const int size = 172, left = 102, top = 271;
        return picture.Cut(left + index % 3 * size, top + index / 3 * size, size, size);
    }
}
