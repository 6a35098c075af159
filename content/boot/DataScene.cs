namespace Content;

public static class DataScene
{
    /// <summary>The scene in which the game loads the files of <see cref="SaveData"/> and requests the remote values.</summary>
    public static readonly SceneTemplate Data = new("Data", () => [new("SaveData") { new TriggerGlobalDataLoad(), new WaitForDataToLoad() }]);
}
