namespace Game;

/// <summary>Asks the player a question. The window's result is true if the answer is yes.</summary>
public sealed class ConfirmationWindowController : WindowControllerExtended
{
    public required Question Question { get; init; }

    protected override void OnCreated()
    {
        base.OnCreated();
        Question.Answered += yes => CloseWindow(yes);
    }

    protected override void PrepareToOpenWindow(object? context)
    {
        base.PrepareToOpenWindow(context);
        Question.Ask(context);
    }

    public override void HandleBackKeyPress()
    {
        base.HandleBackKeyPress();
        Question.PressBackKey();
    }
}
