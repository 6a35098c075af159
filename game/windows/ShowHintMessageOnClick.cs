/*
 * Spawns a message with the configured term in the negative colour, passing this component's own
 * object, at each button click.
 */
using Framework.Ui.Texts;

namespace Game.Windows;

/// <summary>Tells why a control does nothing.</summary>
public sealed class ShowHintMessageOnClick : SingleButtonViewBehaviour
{
    public required TermSelector TermToShow { private get; init; }

    protected override void OnButtonClicked() =>
        HintMessagesManager.SpawnMessage(TermToShow.Term, HintMessagesManager.ColorNegative, Object);
}
