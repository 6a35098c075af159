namespace Game;

/// <summary>Tells why a control does nothing.</summary>
public sealed class ShowHintMessageOnClick : SingleButtonViewBehaviour
{
    public required TermSelector TermToShow { get; init; }

    protected override void OnButtonClicked() =>
        HintMessagesManager.SpawnMessage(TermToShow.Term, HintMessagesManager.ColorNegative, Object);
}
