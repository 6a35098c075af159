namespace Framework;

/// <summary>A button that answers a question.</summary>
/// <param name="Face">The image of the button. Each question defines the colours of its buttons.</param>
public sealed record AnswerButton(Button Button, Image Face, Localize Localize);

/// <summary>Displays a question in a window and reports the answer.</summary>
public sealed class Question : Component
{
    readonly Dictionary<Label, (Color Text, Color Effect)> _defaultColors = [];
    ConfirmationWindowSetup _currentSetup = new();

    public required Localize TitleLocalize { get; init; }
    public required Localize MainTextLocalize { get; init; }
    public required Image IconImage { get; init; }
    public required AnswerButton LeftButton { get; init; }
    public required AnswerButton RightButton { get; init; }

    /// <summary>Raised when a new question is displayed, but not if only the main text was replaced.</summary>
    public event Action<ConfirmationWindowSetup>? Asked;

    /// <summary>Raised when the player has answered, with true for yes.</summary>
    public event Action<bool>? Answered;

    protected override void OnCreated()
    {
        LeftButton.Button.Clicked += () => Answer(Position.Left);
        RightButton.Button.Clicked += () => Answer(Position.Right);
    }

    /// <param name="context">A <see cref="ConfirmationWindowSetup"/>, or a string that only replaces the main text.</param>
    public void Ask(object? context)
    {
        if (context is ConfirmationWindowSetup setup) Show(setup);
        else if (context is string text)
        {
            MainTextLocalize.Enabled = false; // otherwise, MainTextLocalize would restore its own text
            MainTextLocalize.Get<Label>()!.Text = text;
        }
    }

    /// <summary>Presses the button that the question assigns to the back key, if any.</summary>
    public void PressBackKey()
    {
        if (_currentSetup.BackPressCall is { } side) Answer(side);
    }

    void Show(ConfirmationWindowSetup setup)
    {
        _currentSetup = setup;
        IconImage.SetSprite(setup.IconSprite);
        Write(setup.TitleTerm, TitleLocalize);
        Write(setup.MainTextTerm, MainTextLocalize);
        var (no, yes) = setup.YesButtonPosition == Position.Right ? (LeftButton, RightButton) : (RightButton, LeftButton);
        SetUp(no, setup.NoEnabled, setup.NoTerm, setup.NoButtonColor);
        SetUp(yes, setup.YesEnabled, setup.YesTerm, setup.YesButtonColor);
        Asked?.Invoke(setup);
    }

    void SetUp(AnswerButton answer, bool enabled, ColoredTermSelector term, Color color)
    {
        answer.Button.Object.Active = enabled;
        answer.Face.Color = color;
        Write(term, answer.Localize);
    }

    void Write(ColoredTermSelector term, Localize text)
    {
        text.Enabled = true;
        text.Term = term.Term;
        var label = text.Get<Label>()!;
        _defaultColors.TryAdd(label, (label.Color, label.EffectColor));
        (label.Color, label.EffectColor) = _defaultColors[label]; // restores the label's original colours, which the previous question may have changed
        term.UpdateColor(label);
    }

    void Answer(Position side) => Answered?.Invoke(side == _currentSetup.YesButtonPosition);
}
