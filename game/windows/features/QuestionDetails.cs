namespace Game;

/// <summary>Shows its object only for one type of question, for example with a picture that other questions do not have.</summary>
public sealed class QuestionDetails<T> : Component where T : ConfirmationWindowSetup
{
    public required Question Question { get; init; }

    /// <summary>Shows the details of the question that the player is asked, such as a picture.</summary>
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
