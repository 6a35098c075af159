namespace Content;

/// <summary>
/// The scenes that the <see cref="GameLoader"/> loads when the game starts, in this order. The <see cref="MainScene"/> is loaded
/// separately.
/// </summary>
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
