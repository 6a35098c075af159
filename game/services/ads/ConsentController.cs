namespace Game;

/// <summary>
/// Asks the player a question about consent, and is destroyed after the answer. Buttons that are never shown can be null.
/// </summary>
public sealed class ConsentController : Component
{
    public Button? AcceptButton { get; init; }
    public Button? RejectButton { get; init; }

    /// <summary>Replaces the other two buttons after <see cref="SetContinueOnlyMode"/>. A click on it does not count as consent.</summary>
    public Button? ContinueButton { get; init; }

    public event Action<bool>? OnConsentResult;

    IEnumerable<Button> Buttons => ((Button?[])[AcceptButton, RejectButton, ContinueButton]).OfType<Button>();

    protected override void OnCreated()
    {
        foreach (var button in Buttons) button.Clicked += () => Answer(button == AcceptButton);
        Show(AcceptButton, RejectButton);
    }

    public void SetAcceptOnlyMode() => ShowOnly(AcceptButton, nameof(AcceptButton));

    public void SetContinueOnlyMode() => ShowOnly(ContinueButton, nameof(ContinueButton));

    void ShowOnly(Button? button, string name)
    {
        if (!button.Exists()) throw new InvalidOperationException($"{name} reference missing");
        Show(button);
    }

    void Show(params ReadOnlySpan<Button?> shown)
    {
        foreach (var button in Buttons) button.Object.Active = shown.Contains(button);
    }

    void Answer(bool isAccepted)
    {
        Object.Destroy();
        OnConsentResult?.Invoke(isAccepted);
    }
}
