using Newtonsoft.Json;

namespace Framework;

/// <summary>The first save file costs a tenth of a second of compiling. Another thread does that while the window opens.</summary>
public static class SaveWarmUp
{
    public static void Begin() => Task.Run(static () =>
    {
        foreach (var assembly in SavedTypes.FindAssemblies()) SavedTypes.MarkedIn(assembly);
        var sample = new TimeManagerSO { RunningTimers = { new() } };
        var crypt = DataStorageUtils.MakeCrypt("", "");
        var settings = new JsonSerializerSettings { ContractResolver = SavedMembers.All };
        crypt.Decrypt(crypt.Encrypt(JsonConvert.SerializeObject(sample, settings)), out string? text);
        JsonConvert.PopulateObject(text!, sample, settings);
    });
}
