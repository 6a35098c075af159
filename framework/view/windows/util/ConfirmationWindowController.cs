namespace Framework;

/// <summary>A window that asks a question. Its result is true if the player answers yes.</summary>
public sealed class ConfirmationWindowController : BaseWindowController
{
    public required Question Question { get; init; }

    protected override void OnCreated()
    {
        base.OnCreated();
        Question.Answered += yes => CloseWindow(yes);
    }

    protected internal override void PrepareToOpenWindow(object? context) => Question.Ask(context);

    public override void HandleBackKeyPress() => Question.PressBackKey();
}
