namespace Framework;

public enum Position { Left, Right }

/// <summary>A question with two answers.</summary>
public class ConfirmationWindowSetup : DataAsset
{
    public ColoredTermSelector TitleTerm { get; init; } = "";
    public Sprite? IconSprite { get; init; }

    /// <summary>Whether it needs room for one above its text.</summary>
    public virtual bool HasPicture => IconSprite != null;
    public ColoredTermSelector MainTextTerm { get; init; } = "";

    public Position YesButtonPosition { get; init; } = Position.Right;
    public bool YesEnabled { get; init; } = true;
    public ColoredTermSelector YesTerm { get; init; } = Colored(0x325800, 0xD7FF7C);
    public Color YesButtonColor { get; init; } = Color.FromRgb(0x98E800);
    public bool NoEnabled { get; init; } = true;
    public ColoredTermSelector NoTerm { get; init; } = Colored(0x4F1500, 0xFFAA7C);
    public Color NoButtonColor { get; init; } = Color.FromRgb(0xFF6400);

    /// <summary>The button that the back key presses. None for a question that wants an answer by hand.</summary>
    public Position? BackPressCall { get; init; } = Position.Left;

    static ColoredTermSelector Colored(uint letters, uint edge) =>
        new("") { Color = Color.FromRgb(letters), SecondaryColor = Color.FromRgb(edge, 0.855f) };
}
