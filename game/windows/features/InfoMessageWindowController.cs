/*
 * Shows a message by handing the context's term to the text and its named values to the parameter
 * manager when the window opens.
 */
namespace Game;

/// <param name="MessageParameters">The values of the parameters in the message, by parameter name.</param>
public sealed record InfoMessageContext(string MessageTerm, IReadOnlyDictionary<string, string>? MessageParameters = null);

public sealed class InfoMessageWindowController : WindowControllerExtended<InfoMessageContext>
{
    public required Localize MessageLocalize { get; init; }
    public required TermParameters MessageParamsManager { get; init; }

    protected override void PrepareToOpenWindow(InfoMessageContext context)
    {
        MessageLocalize.Term = context.MessageTerm;
        // Null parameters count as an empty dictionary, so a message without values needs only its
        // term.
        foreach (var (name, value) in context.MessageParameters ?? new Dictionary<string, string>()) MessageParamsManager.Set(name, value);
    }
}
