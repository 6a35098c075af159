using System.Reflection;

namespace Content;

/// <summary>Starts the game, in the same way for the desktop program and for the tests.</summary>
public static class GameStart
{
    /// <summary>The assembly with the scenes and data of the game, for <see cref="RunOptions.Content"/>.</summary>
    public static Assembly Assembly => typeof(GameStart).Assembly;

    /// <summary>Starts the game in <see cref="Run.Current"/>. Its first scene opens in the next frame.</summary>
    public static void Begin()
    {
        SaveWarmUp.Begin();
        AGame.SetRoot(() => new UnitorGame { GameVersion = GameVersions.Current });
        Scenes.Load(LoaderScene.Loader);
    }

    /// <summary>Begins the game and runs its first step on another thread. The caller can open the window in the meantime.</summary>
    public static Task BeginInBackground() => Run.Work(static () =>
    {
        Begin();
        Run.Current.Step();
    });
}
