namespace Framework;

/// <summary>Turns the text on its object into the news that the game cannot start. Its parameter SCENE says what was not loaded.</summary>
public sealed class LoadingFailureText : Component
{
    public required string Term { get; init; }
    public required Localize Text { get; init; }
    public required TermParameters Parameters { get; init; }

    protected override void OnStarted() => Subscribe(SceneObject.FindFirst<GameLoader>()?.SignalOnFailed, Show);

    void Show(string scene)
    {
        Parameters.Set("SCENE", scene);
        Text.Term = Term;
    }
}
