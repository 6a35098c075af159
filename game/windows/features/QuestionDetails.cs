namespace Game;

/// <summary>What the window shows for one kind of question, and for no other.</summary>
public sealed class QuestionDetails<T> : Component where T : ConfirmationWindowSetup
{
    public required Question Question { get; init; }

    /// <summary>Fills it in before it is seen.</summary>
    public required Action<T> Show { get; init; }

    protected override void OnCreated()
    {
        Question.Asked += OnAsked;
        Object.Active = false;
    }

    void OnAsked(ConfirmationWindowSetup question)
    {
        Object.Active = question is T;
        if (question is T own) Show(own);
    }
}
