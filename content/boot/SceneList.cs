namespace Content;

/// <summary>What the game loads at its start, in this order.</summary>
public static class SceneList
{
    public static readonly Asset<SceneLoadList> Boot = new(() => new()
    {
        ScenesToLoad =
        [
            .. ConsentManager.HasQuestions ? [new SceneSetup(ConsentScene.Consent) { RunLoadingRoutines = true }] : Array.Empty<SceneSetup>(),
            new SceneSetup(ServicesScene.Services),
            new SceneSetup(DataScene.Data) { RunLoadingRoutines = true },
        ],
    });
}
