using Newtonsoft.Json;

namespace Framework;

/// <summary>
/// Serializes, encrypts and reads back a sample on another thread while the game starts, without writing a file. Otherwise, the first save
/// file would take a tenth of a second longer, because the code has to be compiled.
/// </summary>
public static class SaveWarmUp
{
    public static void Begin() => Task.Run(static () =>
    {
        foreach (var assembly in SavedTypes.FindAssemblies()) SavedTypes.GetNamedTypes(assembly);
        var sample = new TimeManagerSO { RunningTimers = { new() } };
        var crypt = DataStorageUtils.MakeCrypt("", "");
        var settings = new JsonSerializerSettings { ContractResolver = SavedMembers.All };
        crypt.Decrypt(crypt.Encrypt(JsonConvert.SerializeObject(sample, settings)), out string? text);
        JsonConvert.PopulateObject(text!, sample, settings);
    });
}
