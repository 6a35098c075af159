/*
 * Fills the statistics of the main game mode, switches to an event and then reads unlock
 * requirements from JSON to check whether they are met, their ratio and their displayed progress.
 * Progress is counted from StartVal and capped at the goal: 12 merges with a start of 7 and a goal
 * of 10 give 5/10, while without a start they give 10/10.
 */
namespace Tests;

public class RequirementTests : ModeTest
{
    /// <summary>
    /// In the main game mode, the player has made 12 merges, earned 7,500 coins and bought 4 units. Now the player is in an event.
    /// </summary>
    [Theory]
    [InlineData("""{"$type":"MergeCountReq","ActivationVal":10}""", true, 1, "10/10")]
    [InlineData("""{"$type":"MergeCountReq","ActivationVal":10,"StartVal":7}""", false, 0.5, "5/10")]
    [InlineData("""{"$type":"TotalEarningsReq","ActivationVal":30000}""", false, 0.25, "7,500/30,000")]
    [InlineData("""{"$type":"TotalEarningsReq","ActivationVal":7500.0005,"ActivationRule":2}""", true, 1, null)]
    [InlineData("""{"$type":"UnitsBoughtReq","ActivationVal":4}""", true, 1, "4/4")]
    [InlineData("""{"$type":"UnitsBoughtReq","ActivationVal":4,"UnitLevel":3}""", false, 0.25, "1/4")]
    [InlineData("""{"$type":"UpgradeLvlReq","ActivationVal":2,"UpgradeType":4}""", true, 1, "2/2")]
    [InlineData("""{"$type":"ProfileLvlReq","ActivationVal":1,"ActivationRule":1}""", false, 1, "1/1")]
    public void Unlock_requirements_measure_progress_in_the_main_game_mode_even_during_an_event_and_stay_met_once_met(
        string text, bool isMet, float ratio, string? progress)
    {
        Play(Skins.Cars);
        var main = GameModeSaveData.Main;
        (main.Statistics.TotalMergedUnits, main.Statistics.TotalEarnings, main.Statistics.TotalUnitsBought) = (12, 7500, 4);
        // Counts one unit for level 3 alone, so the row with UnitLevel 3 shows 1/4 although 4
        // units were bought in total.
        main.Economy.IncrementNumUnitsBought(3);
        main.Economy.SetUpgradeLevel(UpgradeType.Speed, 2);
        // Has to follow the setup above, so that the active mode is no longer the one whose
        // numbers are expected.
        Play(Mine.GemsLook, CurrencyID.EventCoins);

        var requirement = JsonDataStorageUtils.Deserialize<ARequirement>(text)!;
        Assert.Equal(isMet, requirement.CheckUnlocked());
        Assert.Equal(ratio, requirement.GetUnlockedRatio(), 0.001f);
        // Rows without a progress text skip this check.
        if (progress != null) Assert.Equal(progress, $"{requirement.GetCurrentDisplayValue()}/{requirement.GetActivationDisplayValue()}");
        // Takes the merges away again. The first row, met with 12 merges, must still count as met.
        main.Statistics.TotalMergedUnits = 0;
        Assert.Equal(isMet, requirement.CheckUnlocked());
    }
}
