namespace Framework;

/// <summary>
/// Shows a message if the game cannot start. The message's parameter SCENE is the name of the scene that could not be loaded.
/// </summary>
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
