namespace Framework;

/// <summary>
/// The escape key stops the game's time and lets it run again; meanwhile the canvas on its object is shown. For games whose screens and
/// windows do not answer that key.
/// </summary>
public sealed class PauseManager : Component
{
    protected override void OnStarted() => Get<Canvas>()!.Enabled = false;

    protected override void OnFrame()
    {
        if (Keys.WentDown(Key.Escape)) Pause();
    }

    /// <summary>A second call ends the pause.</summary>
    public void Pause()
    {
        var canvas = Get<Canvas>()!;
        canvas.Enabled = !canvas.Enabled;
        Run.Clock.Scale = Run.Clock.Scale == 0 ? 1 : 0;
    }

    public void Quit() => QuitGameButton.QuitGame();
}
