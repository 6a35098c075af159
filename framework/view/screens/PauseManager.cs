namespace Framework;

/// <summary>
/// Pauses and resumes the game when the Escape key is pressed, and shows the canvas on the same object during the pause. Must be disabled
/// while a screen or window handles the Escape key.
/// </summary>
public sealed class PauseManager : Component
{
    protected override void OnStarted() => Get<Canvas>()!.Enabled = false;

    protected override void OnFrame()
    {
        if (Keys.WentDown(Key.Escape)) Pause();
    }

    /// <summary>Pauses the game, or resumes it if it is paused.</summary>
    public void Pause()
    {
        var canvas = Get<Canvas>()!;
        canvas.Enabled = !canvas.Enabled;
        Run.Clock.Scale = Run.Clock.Scale == 0 ? 1 : 0;
    }

    public void Quit() => QuitGameButton.QuitGame();
}
