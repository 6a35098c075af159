namespace Framework;

/// <summary>
/// Shows a message if the game cannot start. The scene name from <see cref="GameLoader.SignalOnFailed"/> replaces the parameter SCENE in
/// the message.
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
