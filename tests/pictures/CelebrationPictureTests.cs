namespace Tests;

/// <summary>Holds a celebration beside the artist's picture of it, but for what moves and for the amount of coins.</summary>
[Collection(OnScreen.Name), Trait("Needs", "screen")]
public class CelebrationPictureTests : ModeTest
{
    /// <summary>The edge of the big number is a unit thicker than drawn, which makes 14; two units of shift make 22 and more.</summary>
    const float Limit = 16;

    static readonly int[] LevelsWithDiamonds = [2, 3, 5, 8, 10, 13];

    public CelebrationPictureTests() => OnScreen.Require();

    [Fact]
    public void The_tenth_level_looks_as_it_was_drawn()
    {
        var save = GameModeSaveData.GetSaveData(Skins.Cars.Value.EventGameModePrefix);
        RunToEnd(save.LoadAsync());
        (save.Economy.PlayerLevel, save.Economy.LastPlayerLevelRewardedFor) = (10, 9);
        using var window = new GameWindow(720, 1280);
        Play(Skins.Cars, economy: SmallEconomy([.. Enumerable.Range(1, 13).Select(Level)]));
        Until(() => TapControl.CanBePressed);

        var shown = window.Draw(Run);
        var drawn = Likeness.Target("level-up");
        AssertAlike("star", 280, 340, 160, 180);
        AssertAlike("ribbon", 145, 550, 430, 84);
        AssertAlike("coins", 50, 714, 140, 100);
        AssertAlike("diamonds", 210, 714, 140, 164);
        AssertAlike("places", 370, 824, 140, 54); // the letter on their icon has been centred since
        AssertAlike("lanes", 530, 714, 140, 164);
        AssertAlike("way to diamonds", 90, 968, 540, 30);

        void AssertAlike(string part, int left, int top, int width, int height)
        {
            var (difference, at) = Likeness.Worst(shown.Cut(left, top, width, height), drawn.Cut(left, top, width, height));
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
