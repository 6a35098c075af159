namespace Content;

/// <summary>The scenes that the game loads when it starts, in this order.</summary>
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
