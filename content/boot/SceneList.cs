using Engine;
using Framework.Core.Boot;

namespace Content.Boot;

/// <summary>What the game loads at its start, in this order.</summary>
public static class SceneList
{
    public static readonly Asset<SceneLoadList> Boot = new(() => new()
    {
        ScenesToLoad = [new SceneSetup(ServicesScene.Services), new SceneSetup(DataScene.Data) { RunLoadingRoutines = true }],
    });
}
