using Engine;

namespace Framework.Core.Boot;

/// <summary>Turns the text on its object into the news that the game cannot start. Its parameter SCENE says what was not loaded.</summary>
public sealed class LoadingFailureText : Component
{
    public required string Term { private get; init; }
    public required Localize Text { private get; init; }
    public required TermParameters Parameters { private get; init; }

    protected override void OnStarted() => SceneObject.First<GameLoader>()?.SignalOnFailed.AddListener(Show);

    void Show(string scene)
    {
        Parameters.Set("SCENE", scene);
        Text.Term = Term;
    }
}
