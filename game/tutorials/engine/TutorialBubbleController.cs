namespace Game;

/// <summary>What the figure says. The animation of the bubble decides when its text changes.</summary>
public sealed class TutorialBubbleController : Component
{
    /// <summary>Parameters of its animator: whether it is there, and a trigger for each new text.</summary>
    public const string Shown = "Shown", Update = "Update";

    string _nextTerm = "";

    public required Animator BubbleAnimator { get; init; }
    public required Localize BubbleLocalize { get; init; }

    protected override void OnCreated() => Terms.LanguageChanged += SpeakAgain;

    protected override void OnDestroyed() => Terms.LanguageChanged -= SpeakAgain;

    void SpeakAgain()
    {
        if (BubbleAnimator.Is(Shown)) BubbleAnimator.Trigger(Update);
    }

    public void ShowBubble(ATutorialStep step)
    {
        _nextTerm = step.GetBubbleTerm() ?? "";
        BubbleAnimator.Set(Shown, true);
        BubbleAnimator.Trigger(Update);
    }

    public void HideBubble() => BubbleAnimator.Set(Shown, false);

    /// <summary>To be called by a clip.</summary>
    public void UpdateBubbleText() => BubbleLocalize.Term = _nextTerm;
}
