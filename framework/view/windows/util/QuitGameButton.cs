namespace Framework;

/// <summary>Its click ends the game, at once or after a question.</summary>
public sealed class QuitGameButton : AWindowBehaviour
{
    /// <summary>The window that asks first. Without one the game ends at once.</summary>
    public WindowDefinition? ConfirmationWindowDefinition { get; init; }
    public Func<ConfirmationWindowSetup>? ConfirmationWindowSetup { get; init; }

    /// <summary>As the window's close box does.</summary>
    public static void QuitGame() => Run.Quit();

    public static void QuitGameWithConfirmation(WindowDefinition window, ConfirmationWindowSetup? setup) =>
        AGame.Service<WindowManager>()?.OpenWindowOnRoot(window, setup, answer =>
        {
            if (answer.Result is true) QuitGame();
        });

    protected override void OnShow() => Get<Button>()!.Clicked += OnClicked;

    protected override void OnHide() => Get<Button>()!.Clicked -= OnClicked;

    void OnClicked()
    {
        if (ConfirmationWindowDefinition == null) QuitGame();
        else QuitGameWithConfirmation(ConfirmationWindowDefinition, ConfirmationWindowSetup?.Invoke());
    }
}
