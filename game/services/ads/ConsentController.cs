namespace Game;

/// <summary>One question, which goes with its answer. It may lack the buttons that it never shows.</summary>
public sealed class ConsentController : Component
{
    public Button? AcceptButton { get; init; }
    public Button? RejectButton { get; init; }

    /// <summary>Goes on without an answer, which counts as no.</summary>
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
