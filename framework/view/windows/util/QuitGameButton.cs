namespace Framework;

/// <summary>Quits the game when the button on the same object is clicked, either at once or after a confirmation.</summary>
public sealed class QuitGameButton : AWindowBehaviour
{
    /// <summary>The window that asks for confirmation; null to quit at once.</summary>
    public WindowDefinition? ConfirmationWindowDefinition { get; init; }
    public Func<ConfirmationWindowSetup>? ConfirmationWindowSetup { get; init; }

    /// <summary>Quits the game, like the close button of the game's window.</summary>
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
