namespace Content;

/// <summary>What the game loads at its start, in this order.</summary>
public static class SceneList
{
    public static readonly Asset<SceneLoadList> Boot = new(() => new()
    {
        ScenesToLoad =
        [
            new SceneSetup(ConsentScene.Consent) { RunLoadingRoutines = true, Disabled = !ConsentManager.HasQuestions },
            new SceneSetup(ServicesScene.Services),
            new SceneSetup(DataScene.Data) { RunLoadingRoutines = true },
        ],
    });
}
