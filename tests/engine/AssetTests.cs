/*
 * Checks that data assets held in static fields are found by type, field attribute and name, and
 * that their hooks run in field order. The hooks in Fruit append to the list in Calls, which the
 * test compares once the game has closed.
 */
namespace Tests;

public class AssetTests() : GameTest(typeof(AssetTests).Assembly)
{
    abstract class Fruit : DataAsset
    {
        protected internal override void OnLoaded() => Calls.Value.Add("+" + Name);
        protected internal override void OnRunEnded() => Calls.Value.Add("-" + Name);
    }

    sealed class Apple : Fruit
    {
        public string Colour { get; init; } = "red";
        public IReadOnlyList<string> Uses { get; init; } = ["juice", "cake"];
    }

    sealed class Pear : Fruit;

    sealed class Nut : DataAsset;

    [AttributeUsage(AttributeTargets.Field)]
    sealed class RipeAttribute : Attribute;

    static class Garden
    {
        public static readonly Asset<Apple> First = new(() => new());
        [Ripe] public static readonly Asset<Pear> Second = new(() => new());
    }

    static readonly PerRun<List<string>> Calls = new(() => []);

    [Fact]
    public void Data_assets_are_found_by_type_and_notified_when_they_are_loaded_and_when_the_game_ends()
    {
        Assert.Null(Assets.First<Nut>());
        Assert.Same(Garden.First.Value, Assets.First<Apple>());
        Assert.Equal<Fruit>([Garden.First, Garden.Second], Assets.All<Fruit>());
        Assert.Equal([typeof(Pear)], Assets.Marked<RipeAttribute>().Select(asset => asset.Type));
        // Strings inside the list property count one by one, and the inherited Name, which equals
        // the field's name, comes last.
        Assert.Equal(["red", "juice", "cake", "First"], Assets.Named<string>(Garden.First));

        // Fetched before Close, which adds the two "-" entries to this same list.
        var calls = Calls.Value;
        Close();
        Assert.Equal(["+First", "+Second", "-First", "-Second"], calls);
    }
}
