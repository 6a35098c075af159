namespace Game;

/// <summary>Shows a message when its button is clicked, to explain why the button does nothing else.</summary>
public sealed class ShowHintMessageOnClick : SingleButtonViewBehaviour
{
    public required TermSelector TermToShow { get; init; }

    protected override void OnButtonClicked() =>
        HintMessagesManager.SpawnMessage(TermToShow.Term, HintMessagesManager.ColorNegative, Object);
}
