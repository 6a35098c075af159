namespace Tests;

/// <summary>
/// Compares parts of the level-up pop-up with the artist's picture. Moving parts and the number of coins, for example, are left out.
/// </summary>
[Collection(OnScreen.Name), Trait("Needs", "screen")]
public class LevelUpPictureTests : ModeTest
{
    /// <summary>
    /// The highest allowed colour difference between a part of the pop-up and the artist's image of it, on a scale from 0 to 255. The level
    /// number differs by 14, because its outline is thicker in the game. A part that is two pixels out of place differs by at least 22.
    /// </summary>
    const float Limit = 16;

    static readonly int[] LevelsWithDiamonds = [2, 3, 5, 8, 10, 13];

    public LevelUpPictureTests() => OnScreen.Require();

    [Fact]
    public void The_level_up_pop_up_for_level_10_looks_like_the_artists_picture()
    {
        var save = GameModeSaveData.GetSaveData(Skins.Cars.Value.EventGameModePrefix);
        RunToEnd(save.LoadAsync());
        (save.Economy.PlayerLevel, save.Economy.LastPlayerLevelRewardedFor) = (10, 9);
        using var window = new GameWindow(720, 1280);
        Play(Skins.Cars, economy: SmallEconomy([.. Enumerable.Range(1, 13).Select(Level)]));
        Until(() => LevelUpButton.CanBePressed);

        var shown = window.Draw(Run);
        var drawn = Likeness.Target("level-up");
        AssertAlike("star", 280, 340, 160, 180);
        AssertAlike("ribbon", 145, 550, 430, 84);
        AssertAlike("coins", 50, 714, 140, 100);
        AssertAlike("diamonds", 210, 714, 140, 164);
        AssertAlike("places", 370, 824, 140, 54); // does not compare the icon above this area, because its letter P is not centred in the artist's picture
        AssertAlike("lanes", 530, 714, 140, 164);
        AssertAlike("way to diamonds", 90, 968, 540, 30);

        void AssertAlike(string part, int left, int top, int width, int height)
        {
            var (difference, at) = Likeness.Compare(shown.Crop(left, top, width, height), drawn.Crop(left, top, width, height));
            Assert.True(difference < Limit, $"{part}: {difference:0.0} at {at}");
        }
    }

    static UserLevelData Level(int level) => new()
    {
        LevelUpExp = 10,
        LevelBoardSlots = level < 10 ? 4 : 5,
        LevelTrackSlots = level < 10 ? 2 : 3,
        LevelUpReward = 30_000,
        RewardDiamond = LevelsWithDiamonds.Contains(level) ? 5 : 0,
    };
}
