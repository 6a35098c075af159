namespace Game;

/// <summary>The speech bubble of the tutor character. The animation of the bubble decides when a new text appears.</summary>
public sealed class TutorialBubbleController : Component
{
    /// <summary>Parameters of the speech bubble's animator: whether the bubble is visible, and a trigger for each new text.</summary>
    public const string Shown = "Shown", Update = "Update";

    string _nextTerm = "";

    public required Animator BubbleAnimator { get; init; }
    public required Localize BubbleLocalize { get; init; }

    protected override void OnCreated() => Terms.LanguageChanged += OnLanguageChanged;

    protected override void OnDestroyed() => Terms.LanguageChanged -= OnLanguageChanged;

    void OnLanguageChanged()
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

    /// <summary>Shows the new text in the speech bubble. To be called by the bubble's animation.</summary>
    public void UpdateBubbleText() => BubbleLocalize.Term = _nextTerm;
}
