namespace Framework;

/// <summary>
/// Pauses and resumes the game's time with the Escape key, and shows the canvas on its object during the pause. For games whose screens and
/// windows do not handle that key.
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
