namespace Content;

public static class DataScene
{
    /// <summary>Reads the saves and asks for the remote values.</summary>
    public static readonly SceneTemplate Data = new("Data", () => [new("SaveData") { new TriggerGlobalDataLoad(), new WaitForDataToLoad() }]);
}
