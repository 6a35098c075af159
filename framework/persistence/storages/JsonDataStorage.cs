using Newtonsoft.Json;

namespace Framework;

/// <summary>Makes one save object and keeps it in one file. The object has at least its defaults as soon as the storage is there.</summary>
public class JsonDataStorage<T> : ADataStorage where T : ASaveObject, new()
{
    /// <param name="uniqueSaveID">The file's name.</param>
    /// <param name="keyWord">Locks the file together with <see cref="Device.Id"/>; null leaves it readable.</param>
    /// <param name="customDictionary">The data assets that the object may refer to.</param>
    /// <param name="autoLoad">True reads the file inside this call.</param>
    /// <param name="jsonSerializer">None takes the one that all share.</param>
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
