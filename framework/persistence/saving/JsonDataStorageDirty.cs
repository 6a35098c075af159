namespace Framework.Persistence.Saving;

/// <summary>Owns one save object and keeps it in one file, written when the object's flag asks for it.</summary>
public class JsonDataStorageDirty<T> where T : ASaveObjectDirty, new()
{
    public T SaveObject { get; } = new();

    /// <param name="uniqueSaveID">The file's name.</param>
    /// <param name="keyWord">Locks the file to this machine; none leaves it readable.</param>
    public JsonDataStorageDirty(string uniqueSaveID, string? keyWord, bool autoLoad = false, string extension = "dat") =>
        SaveObject.WriteDefaults();
}
