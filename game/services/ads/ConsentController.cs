namespace Game;

/// <summary>One question, which goes with its answer.</summary>
public sealed class ConsentController : Component
{
    public required Button AcceptButton { get; init; }

    /// <summary>None where the player can only agree.</summary>
    public Button? RejectButton { get; init; }

    public event Action<bool>? OnConsentResult;

    protected override void OnCreated()
    {
        AcceptButton.Clicked += () => Answer(true);
        if (RejectButton != null) RejectButton.Clicked += () => Answer(false);
    }

    void Answer(bool isAccepted)
    {
        Object.Destroy();
        OnConsentResult?.Invoke(isAccepted);
    }
}
