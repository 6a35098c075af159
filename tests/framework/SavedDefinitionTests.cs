/*
 * Tests that references to SavedDefinition objects are written to JSON as their SaveID and read
 * back as the same instances. Translate registers a Prizes translator, Read parses text into Won,
 * and the tests check text, object identity and reported faults. Registration must come before the
 * JSON work, because it installs the converter in the global serializer; a separate serializer has
 * to be given the converters explicitly.
 */
using Newtonsoft.Json;

namespace Tests;

public class SavedDefinitionTests() : GameTest(typeof(SavedDefinitionTests).Assembly)
{
    sealed class Prize : SavedDefinition;

    sealed class Prizes : ADefinitionsTranslator<Prize>
    {
        protected override Prize CreateInvalidatedDefinition() => new();
    }

    sealed class Won
    {
        public Prize? First, Second;
        public int Count = 1;
    }

    static readonly Prize Cup = new() { SaveID = "cup" }, Nameless = new();

    static Prizes Translate(bool isStrict = false)
    {
        var prizes = new Prizes { Definitions = [Cup, Nameless], ThrowTranslationError = isStrict };
        prizes.OnRegisteredInGlobalData();
        // Registering twice must still leave one converter, which the first test checks as before
        // + 1.
        prizes.OnRegisteredInGlobalData();
        return prizes;
    }

    static Won Read(string text) => JsonDataStorageUtils.Deserialize<Won>(text)!;

    [Fact]
    public void A_reference_to_a_SavedDefinition_is_saved_as_the_id_of_the_definition()
    {
        int before = JsonDataStorageUtils.GlobalJsonSerializer.Converters.Count;
        var prizes = Translate();
        Assert.Equal(before + 1, JsonDataStorageUtils.GlobalJsonSerializer.Converters.Count);
        string text = JsonDataStorageUtils.Serialize(new Won { First = Cup });
        Assert.Equal("""{"First":"cup","Second":null,"Count":1}""", text);
        Assert.Same(Cup, Read(text).First);
        // Nameless has no SaveID to write, so its reference becomes null and a fault is reported.
        Assert.Contains("\"First\":null", JsonDataStorageUtils.Serialize(new Won { Second = Nameless }));
        ExpectFault("null or empty SaveID");
        prizes.OnUnregisteredFromGlobalData();
        Assert.Null(Read(text).First);
    }

    [Fact]
    public void A_custom_JSON_serializer_can_also_save_each_SavedDefinition_as_its_id()
    {
        GlobalData.RegisterData(new Prizes { Definitions = [Cup] });
        var serializer = new JsonSerializer();
        // The converters come from the translators in GlobalData, so Prizes has to be registered
        // first.
        DefinitionsTranslatorUtils.AddConvertersToSerializer(serializer);
        var storage = new JsonDataStorage<Shelf>("shelf", null, jsonSerializer: serializer);
        storage.SaveObject.Prize = Cup;
        storage.Save();
        Assert.Equal("""{"Prize":"cup"}""", File.ReadAllText(ADataStorage.GetFilePath("shelf")));
        // Clearing the property shows that Load really takes Cup from the file.
        storage.SaveObject.Prize = null;
        storage.Load();
        Assert.Same(Cup, storage.SaveObject.Prize);
    }

    sealed class Shelf : AJsonSaveObjectDirty
    {
        [JsonProperty] public Prize? Prize { get; set; }

        public override void WriteDefaults() => Prize = null;
    }

    [Fact]
    public void If_a_SavedDefinition_no_longer_exists_in_the_game_its_id_stays_in_the_save_file()
    {
        var prizes = Translate();
        const string text = """{"First":"spoon","Second":"spoon","Count":3}""";
        var won = Read(text);
        ExpectFault("Creating Invalidated instance"); // reported only once, although two members refer to the missing definition
        Assert.Equal(("spoon", false), (won.First!.SaveID, won.First.IsValid));
        Assert.Same(won.First, won.Second);
        Assert.Same(won.First, Read(text).First);
        Assert.Equal(text, JsonDataStorageUtils.Serialize(won));
        Assert.False(prizes.TryGetDefinition("spoon", out _));
    }

    [Fact]
    public void Loading_saved_JSON_with_the_ID_of_an_unknown_SavedDefinition_throws_if_ThrowTranslationError_is_set()
    {
        Translate(isStrict: true);
        Assert.Throws<JsonSerializationException>(() => Read("""{"First":"spoon"}"""));
        ExpectFault("'spoon' not found!");
    }
}
