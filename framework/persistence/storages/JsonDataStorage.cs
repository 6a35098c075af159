using Newtonsoft.Json;

namespace Framework;

/// <summary>Creates one save object and stores it as JSON in one file. The object has its default values until it is loaded.</summary>
public class JsonDataStorage<T> : ADataStorage where T : ASaveObject, new()
{
    /// <param name="uniqueSaveID">The name of the save file without its extension.</param>
    /// <param name="keyWord">The word that encrypts the file, together with <see cref="Device.Id"/>; null leaves the file
    /// unencrypted.</param>
    /// <param name="customDictionary">The data assets to which the save object can refer. Null to use the dictionary that is shared by all
    /// storages without one of their own.</param>
    /// <param name="autoLoad">Whether the constructor loads the file.</param>
    /// <param name="jsonSerializer">The serializer to use; null for the one that is shared by all storages without one of their
    /// own.</param>
    public JsonDataStorage(string uniqueSaveID, string? keyWord, DataAssetDictionary? customDictionary = null, bool autoLoad = false,
        string extension = "dat", JsonSerializer? jsonSerializer = null) : base(uniqueSaveID, keyWord, extension)
    {
        CustomDictionary = customDictionary;
        JsonSerializer = jsonSerializer ?? JsonDataStorageUtils.GlobalJsonSerializer;
        SaveObject = MakeSaveObject();
        if (autoLoad) Load();
        SaveObject.OnInitialized();
    }

    public T SaveObject { get; private set; }
    public DataAssetDictionary? CustomDictionary { get; }
    public JsonSerializer JsonSerializer { get; }

    private protected override ASaveObject Content => SaveObject;

    public override void WriteDefaults() => SaveObject.WriteDefaults();

    protected override string ToText(bool indented) =>
        JsonDataStorageUtils.Serialize(JsonSerializer, SaveObject, CustomDictionary, type: null, indented);

    protected override void ParseData(string text, bool overrideExisting)
    {
        if (!overrideExisting)
        {
            OnSaveObjectDisposed(SaveObject);
            SaveObject = MakeSaveObject();
        }
        JsonDataStorageUtils.Populate(JsonSerializer, text, SaveObject, CustomDictionary);
    }

    T MakeSaveObject()
    {
        var saveObject = new T();
        OnSaveObjectCreated(saveObject);
        saveObject.WriteDefaults();
        return saveObject;
    }

    protected virtual void OnSaveObjectCreated(T saveObject)
    {
        saveObject.SaveEvent += Save;
        saveObject.AsyncSaveEvent += SaveAsync;
    }

    protected virtual void OnSaveObjectDisposed(T saveObject)
    {
        saveObject.SaveEvent -= Save;
        saveObject.AsyncSaveEvent -= SaveAsync;
    }

    public override void Dispose()
    {
        if (!IsDisposed) OnSaveObjectDisposed(SaveObject);
        base.Dispose();
    }
}
