/*
 * Tests the JSON that JsonDataStorageUtils writes and how it reads it back, including damaged text
 * and missing types. Board declares its members as the abstract Item, so reading depends on the
 * $type entry to pick the class. Ids condenses a board to a string that shows type, level and
 * order at once. Tests that change a static switch read with the default setting first, because
 * the switch affects later calls.
 */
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

    [JsonTypeName]
    sealed class Trailer : Item;

    [JsonTypeName]
    sealed class Wheel : Item;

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
    public void A_saved_object_contains_its_JsonTypeName_or_else_its_full_type_name()
    {
        string text = JsonDataStorageUtils.Serialize(new Board { Items = [new Car { Level = 3 }, new Crate { Level = 4 }], Picked = new Car() });
        // Car uses its short attribute name; Crate has no attribute and needs namespace, outer
        // class and assembly.
        Assert.StartsWith("""{"Items":[{"$type":"TestCar","Level":3},{"$type":"Tests.SavedTextTests+Crate, Tests",""", text);
        Assert.Equal("Car3 Crate4", Ids(JsonDataStorageUtils.Deserialize<Board>(text)!));
    }

    [Fact]
    public void Types_whose_JsonTypeNameAttribute_has_no_name_are_not_confused_when_they_are_read()
    {
        string text = JsonDataStorageUtils.Serialize(new Board { Items = [new Trailer { Level = 1 }, new Wheel { Level = 2 }] });
        Assert.Equal("Trailer1 Wheel2", Ids(JsonDataStorageUtils.Deserialize<Board>(text)!));
    }

    /// <summary>The type <c>System.IO.FileInfo</c> exists, but counts as missing because it does not belong to the game.</summary>
    [Theory]
    [InlineData("TestPlane")]
    [InlineData("Tests.SavedTextTests+Plane, Tests")]
    [InlineData("System.IO.FileInfo, System.Private.CoreLib")]
    public void An_object_of_a_missing_type_is_skipped_in_a_JSON_list_but_is_an_error_outside_of_lists(string missingType)
    {
        // With two $ signs only double braces insert a value, so single braces stay part of the
        // JSON.
        string element = $$"""{"$type":"{{missingType}}","Level":2}""";
        string list = $$"""{"Items":[{"$type":"TestCar","Level":1},{{element}},{"$type":"TestCar","Level":3}]}""";
        Assert.Equal("Car1 Car3", Ids(JsonDataStorageUtils.Deserialize<Board>(list)!));
        Assert.ThrowsAny<JsonException>(() => JsonDataStorageUtils.Deserialize<Board>($$"""{"Picked":{{element}}}"""));
        // With the switch off, the list that was just read as "Car1 Car3" throws as well.
        JsonDataStorageUtils.IgnoreMissingTypeInBinder = false;
        Assert.ThrowsAny<JsonException>(() => JsonDataStorageUtils.Deserialize<Board>(list));
    }

    [Fact]
    public void With_WarnAboutMissingMember_JSON_with_an_unknown_member_is_read_as_null()
    {
        const string text = """{"Level":3,"Colour":"red"}""";
        Assert.Equal(3, JsonDataStorageUtils.Deserialize<Car>(text)!.Level);
        JsonDataStorageUtils.WarnAboutMissingMember = true;
        Assert.Null(JsonDataStorageUtils.Deserialize<Car>(text));
        // The result is true although the object is null, so callers must check both.
        Assert.True(JsonDataStorageUtils.TryDeserialize(text, out Car? car));
        Assert.Null(car);
    }

    [Fact]
    public void DeepClone_also_copies_the_objects_in_a_list()
    {
        var board = new Board { Items = [new Car { Level = 3 }, new Crate { Level = 4 }] };
        var copy = board.DeepClone();
        // A copy that shared its items would now give "Car5 Crate4".
        board.Items[0].Level = 5;
        Assert.Equal("Car3 Crate4", Ids(copy));
    }

    /// <summary>
    /// Extra is declared as object, so only a type name could tell the reader to create a queue.
    /// The error comes on saving, not on a later load.
    /// </summary>
    [Fact]
    public void Serializing_an_object_that_could_not_be_read_back_throws_an_exception() =>
        Assert.ThrowsAny<JsonException>(() => JsonDataStorageUtils.Serialize(new Crate { Extra = new Queue<int>() }));

    [Fact]
    public void A_renamed_type_is_still_recognised_by_its_old_name_in_JSON()
    {
        // Each pair holds the old name, then the current one. No type is called TestPlane, hence
        // the expected fault, but the second pair still works.
        var fixer = new JsonTypeBinderFixer { NameToTypeBinds = [new("Lost", "TestPlane"), new("Automobile", "TestCar")] };
        Scenes.Active.Add(new SceneObject("names") { fixer });
        ExpectFault("TestPlane");
        var board = JsonDataStorageUtils.Deserialize<Board>("""{"Items":[{"$type":"Automobile","Level":3}]}""")!;
        Assert.Equal("Car3", Ids(board));
        Assert.StartsWith("""{"Items":[{"$type":"TestCar",""", JsonDataStorageUtils.Serialize(board));
    }

    [Fact]
    public void A_data_asset_in_a_DataAssetDictionary_is_saved_as_its_key()
    {
        var (known, dictionary) = (new Picture(), new DataAssetDictionary());
        dictionary.AddEntry("sea", known);
        string text = JsonDataStorageUtils.Serialize(new Crate { Picture = known }, dictionary);
        Assert.Contains("\"Picture\":\"sea\"", text);
        Assert.Same(known, JsonDataStorageUtils.Deserialize<Crate>(text, dictionary)!.Picture);
        // Without the dictionary the key cannot be resolved on reading, nor found on writing, so
        // both give null.
        Assert.Null(JsonDataStorageUtils.Deserialize<Crate>(text)!.Picture);
        Assert.Contains("\"Picture\":null", JsonDataStorageUtils.Serialize(new Crate { Picture = known }));
    }

    /// <summary>
    /// Case one passes over the number in the outer "a" and returns the nested string unchanged,
    /// not as a date. In case two "a" holds an object, whose inner string does not count. Case
    /// three breaks off after the complete value, case four inside it, in an escape sequence, so
    /// only case three finds a string.
    /// </summary>
    [Theory]
    [InlineData("""{"a":1,"b":{"a":"2025-01-01T00:00:00Z"}}""", "2025-01-01T00:00:00Z")]
    [InlineData("""{"a":{"c":"x"}}""", null)]
    [InlineData("""{"a":"x","b""", "x")]
    [InlineData("""{"b":1,"a":"x\u00""", null)]
    public void PreloadStringValue_finds_a_string_even_if_the_rest_of_the_JSON_is_damaged(string text, string? found) =>
        Assert.Equal(found, JsonDataStorageUtils.PreloadStringValue(text, "a"));
}
