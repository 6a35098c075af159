namespace Tests;

/// <summary>Compares the board with the artist's picture of it.</summary>
[Collection(OnScreen.Name), Trait("Needs", "screen")]
public class BoardPictureTests : ModeTest
{
    /// <summary>
    /// The highest allowed colour difference between a slot and the artist's image of it, on a scale from 0 to 255. It is high because the
    /// idle animation moves the edges of the cars by a pixel.
    /// </summary>
    const float Limit = 20;

    /// <summary>
    /// The indices of the slots that the test compares with the artist's image of the board. Slot 5 and its three neighbours are left out,
    /// because slot 5 glows in that image.
    /// </summary>
    static readonly int[] Compared = [0, 1, 3, 6, 7, 9, 10, 11];

    public BoardPictureTests() => OnScreen.Require();

    [Fact]
    public void A_board_with_12_slots_looks_like_the_artists_picture()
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
        Advance(3); // until the box has landed and the levels of the new cars are no longer highlighted

        // The artist drew all cars at rest, but the cars in the game move at different times. So each car is compared at several moments,
        // and the smallest difference counts.
        const int moments = 4;
        var shown = new List<Bitmap>();
        for (int i = 0; i < moments; i++) shown.Add(window.Draw(Run, 2.4f / moments));
        var drawn = Likeness.Target("main-screen");
        foreach (int index in Compared)
        {
            var (difference, at) = shown.Select(moment => Likeness.Compare(Cell(moment, index), Cell(drawn, index))).MinBy(worst => worst.Difference);
            Assert.True(difference < Limit, $"Place {index} differs by {difference:0.0} at {at}.");
        }
    }

    static Bitmap Cell(Bitmap picture, int index)
    {
        const int size = 172, left = 102, top = 271;
        return picture.Crop(left + index % 3 * size, top + index / 3 * size, size, size);
    }
}
