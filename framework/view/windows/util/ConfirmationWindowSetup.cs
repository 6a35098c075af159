namespace Framework;

public enum Position { Left, Right }

/// <summary>The texts, colours and buttons of a question with the answers yes and no.</summary>
public class ConfirmationWindowSetup : DataAsset
{
    public ColoredTermSelector TitleTerm { get; init; } = "";
    public Sprite? IconSprite { get; init; }

    /// <summary>Whether the window needs space for a picture above its text.</summary>
    public virtual bool HasPicture => IconSprite != null;
    public ColoredTermSelector MainTextTerm { get; init; } = "";

    public Position YesButtonPosition { get; init; } = Position.Right;
    public bool YesEnabled { get; init; } = true;
    public ColoredTermSelector YesTerm { get; init; } = Colored(0x325800, 0xD7FF7C);
    public Color YesButtonColor { get; init; } = Color.FromRgb(0x98E800);
    public bool NoEnabled { get; init; } = true;
    public ColoredTermSelector NoTerm { get; init; } = Colored(0x4F1500, 0xFFAA7C);
    public Color NoButtonColor { get; init; } = Color.FromRgb(0xFF6400);

    /// <summary>The button that the back key presses, or null if the back key does nothing.</summary>
    public Position? BackPressCall { get; init; } = Position.Left;

    static ColoredTermSelector Colored(uint letters, uint edge) =>
        new("") { Color = Color.FromRgb(letters), SecondaryColor = Color.FromRgb(edge, 0.855f) };
}
