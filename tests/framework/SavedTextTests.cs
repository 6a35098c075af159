using Newtonsoft.Json;

namespace Tests;

public class SavedTextTests() : GameTest(typeof(SavedTextTests).Assembly)
{
    abstract class Item
    {
        public int Level;
    }

    [JsonTypeName("TestCar")]
    sealed class Car : Item;

    sealed class Crate : Item
    {
        public DataAsset? Picture;
        public object? Extra;
    }

    sealed class Board
    {
        public List<Item> Items = [];
        public Item? Picked;
    }

    sealed class Picture : DataAsset;

    static string Ids(Board board) => string.Join(" ", board.Items.Select(item => $"{item.GetType().Name}{item.Level}"));

    [Fact]
    public void Objects_remember_their_class_under_its_short_or_full_name()
    {
        string text = JsonDataStorageUtils.Serialize(new Board { Items = [new Car { Level = 3 }, new Crate { Level = 4 }], Picked = new Car() });
        Assert.StartsWith("""{"Items":[{"$type":"TestCar","Level":3},{"$type":"Tests.SavedTextTests+Crate, Tests",""", text);
        Assert.Equal("Car3 Crate4", Ids(JsonDataStorageUtils.Deserialize<Board>(text)!));
    }

    /// <summary>The last one exists, but is no part of the game.</summary>
    [Theory]
    [InlineData("TestPlane")]
    [InlineData("Tests.SavedTextTests+Plane, Tests")]
    [InlineData("System.IO.FileInfo, System.Private.CoreLib")]
    public void An_element_whose_class_is_gone_is_left_out_of_its_list_only(string gone)
    {
        string element = $$"""{"$type":"{{gone}}","Level":2}""";
        string list = $$"""{"Items":[{"$type":"TestCar","Level":1},{{element}},{"$type":"TestCar","Level":3}]}""";
        Assert.Equal("Car1 Car3", Ids(JsonDataStorageUtils.Deserialize<Board>(list)!));
        Assert.ThrowsAny<JsonException>(() => JsonDataStorageUtils.Deserialize<Board>($$"""{"Picked":{{element}}}"""));
        JsonDataStorageUtils.IgnoreMissingTypeInBinder = false;
        Assert.ThrowsAny<JsonException>(() => JsonDataStorageUtils.Deserialize<Board>(list));
    }

    [Fact]
    public void An_unknown_member_gives_nothing_where_that_is_asked_for()
    {
        const string text = """{"Level":3,"Colour":"red"}""";
        Assert.Equal(3, JsonDataStorageUtils.Deserialize<Car>(text)!.Level);
        JsonDataStorageUtils.WarnAboutMissingMember = true;
        Assert.Null(JsonDataStorageUtils.Deserialize<Car>(text));
        Assert.True(JsonDataStorageUtils.TryDeserialize(text, out Car? car));
        Assert.Null(car);
    }

    [Fact]
    public void A_copy_shares_nothing_with_the_original()
    {
        var board = new Board { Items = [new Car { Level = 3 }, new Crate { Level = 4 }] };
        var copy = board.DeepClone();
        board.Items[0].Level = 5;
        Assert.Equal("Car3 Crate4", Ids(copy));
    }

    [Fact]
    public void What_could_not_be_read_again_is_not_written() =>
        Assert.ThrowsAny<JsonException>(() => JsonDataStorageUtils.Serialize(new Crate { Extra = new Queue<int>() }));

    [Fact]
    public void An_old_name_is_still_read()
    {
        var fixer = new JsonTypeBinderFixer { NameToTypeBinds = [new("Lost", "TestPlane"), new("Automobile", "TestCar")] };
        Scenes.Active.Add(new SceneObject("names") { fixer });
        ExpectFault("TestPlane");
        var board = JsonDataStorageUtils.Deserialize<Board>("""{"Items":[{"$type":"Automobile","Level":3}]}""")!;
        Assert.Equal("Car3", Ids(board));
        Assert.StartsWith("""{"Items":[{"$type":"TestCar",""", JsonDataStorageUtils.Serialize(board));
    }

    [Fact]
    public void A_data_asset_is_saved_by_its_place_in_the_dictionary()
    {
        var (known, dictionary) = (new Picture(), new DataAssetDictionary());
        dictionary.AddEntry("sea", known);
        string text = JsonDataStorageUtils.Serialize(new Crate { Picture = known }, dictionary);
        Assert.Contains("\"Picture\":\"sea\"", text);
        Assert.Same(known, JsonDataStorageUtils.Deserialize<Crate>(text, dictionary)!.Picture);
        Assert.Null(JsonDataStorageUtils.Deserialize<Crate>(text)!.Picture);
        Assert.Contains("\"Picture\":null", JsonDataStorageUtils.Serialize(new Crate { Picture = known }));
    }

    [Theory]
    [InlineData("""{"a":1,"b":{"a":"2025-01-01T00:00:00Z"}}""", "2025-01-01T00:00:00Z")]
    [InlineData("""{"a":{"c":"x"}}""", null)]
    [InlineData("""{"a":"x","b""", "x")]
    [InlineData("""{"b":1,"a":"x\u00""", null)]
    public void A_text_is_found_without_reading_the_rest(string text, string? found) =>
        Assert.Equal(found, JsonDataStorageUtils.PreloadStringValue(text, "a"));
}
