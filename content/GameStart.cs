using System.Reflection;

namespace Content;

/// <summary>The way into the game, the same for the window and for the tests.</summary>
public static class GameStart
{
    /// <summary>For the options of the run: here it finds its scenes and data.</summary>
    public static Assembly Assembly => typeof(GameStart).Assembly;

    /// <summary>Opens the first scene in the run that has just begun.</summary>
    public static void Begin()
    {
        SaveWarmUp.Begin();
        AGame.SetRoot(() => new UnitorGame { GameVersion = GameVersions.Current });
        Scenes.Load(LoaderScene.Loader);
    }

    /// <summary>Begins the game and takes its first step, beside a host that opens its window meanwhile: both take as long.</summary>
    public static Task BeginInBackground() => Run.Work(static () =>
    {
        Begin();
        Run.Current.Step();
    });
}
