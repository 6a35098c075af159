namespace Tests;

public class DropTests : BoardTest
{
    SceneObject TargetOf(string name) => name switch
    {
        "bin" => Find<TrashBin>().Object,
        "sign" => Sign(Slots[3].Object),
        "sign of the bin" => Sign(Find<TrashBin>().Object),
        "sea" => Screen.GetInChildren<Game.MergeButtonController>()!.Object,
        _ => Slots[name[0] - '0'].Object,
    };

    /// <summary>What is dropped there counts for another place.</summary>
    SceneObject Sign(SceneObject target)
    {
        var sign = new SceneObject("Sign", Rect.FromTopLeft(10, 10, 80, 80)) { new Image(), new RaycastExtension { TargetSceneObject = target } };
        Screen.Add(sign);
        return sign;
    }

    [Theory]
    [InlineData("1 1 . .", "1", ". 2 . .", "merge-effect")]
    [InlineData("1 2 . .", "1", "2 1 . .", "swap-effect")]
    [InlineData("1 2 . .", "3", ". 2 . 1", "swap-effect")]
    [InlineData("1 2 . .", "sea", "1 2 . .", "")]
    [InlineData("1 2 . .", "sign", ". 2 . 1", "swap-effect")]
    [InlineData("1 2 . .", "sign of the bin", ". 2 . .", "", 1)]
    [InlineData("1 2 . .", "0", "1 2 . .", "")]
    [InlineData("1 2 . .", "bin", ". 2 . .", "", 1)]
    [InlineData("2 1 . .", "bin", "2 1 . .", "")] // nobody can be asked about the best one
    [InlineData("b1 1 . .", "1", ". 2 . .", "open-box merge-effect")]
    [InlineData("b1 2 . .", "2", ". 2 1 .", "open-box swap-effect")]
    [InlineData("1 b1 . .", "1", ". 2 . .", "merge-effect")] // a box is worth the unit in it
    [InlineData("1 b2 . .", "1", "b2 1 . .", "swap-effect")]
    [InlineData("20 20 . .", "1", "20 20 . .", "swap-effect")] // there is nothing better
    public void What_a_drop_does(string board, string target, string then, string heard, double earned = 0)
    {
        Mode.Economy.CurrentLastUnitLevelDiscovered = 2;
        Board = board;
        double coins = Wallet.GetCurrency(CurrencyID.Coins);
        Drag(Slots[0].Object, TargetOf(target));
        Assert.Equal(then, Board);
        Assert.Equal(heard, string.Join(' ', Log.Distinct().Except(["coin-splash", "highlight-slot"])));
        Assert.Equal(earned, Wallet.GetCurrency(CurrencyID.Coins) - coins);
        Advance(2);
        AssertConsistent();
        Assert.Equal(then, Board);
        foreach (var slot in Slots)
        {
            if (slot.Content is SlotUnitController unit)
                Assert.Equal((true, true, default), (unit.Object.Active, unit.Picture.Object.Active, unit.Picture.Object.LocalPosition));
        }
    }
}
