namespace Content;

/// <summary>A colour of button, which tells what it is for, in one of three shapes.</summary>
public sealed record ButtonKind(string Color, string Shape = "")
{
    /// <summary>For heights of 40 to 64.</summary>
    public ButtonKind Small => this with { Shape = "small-" };
    public ButtonKind Square => this with { Shape = "square-" };

    public ButtonAppearance Appearance => new(Picture(Color), Picture(Color + "-pressed"), Picture("disabled"))
    {
        LockedLetters = Colors.DisabledText,
        LockedInk = Colors.DisabledInk,
    };

    /// <summary>The middle of the face lies higher than that of the picture, by half of this.</summary>
    public float Lip => Shape == "small-" ? 4.5f : 8.2f;

    public Sprite Shadow => Sprite.Of(Shape == "small-" ? "shadows/small-button-shadow" : "shadows/button-shadow");

    /// <summary>The picture sticks out of the button's body by its outline; the shadow sticks out further, and lies lower.</summary>
    public Rect ShadowRect
    {
        get
        {
            const float grown = 11, lower = 6;
            float side = (Shape == "" ? 6 : 5) - grown;
            return Rect.Fill(side, side + lower, side, side - lower);
        }
    }

    Sprite Picture(string color) => Sprite.Of($"buttons/{Shape}button-{color}");
}

public static class Buttons
{
    /// <summary>For whatever says yes, buys or claims.</summary>
    public static ButtonKind Yes => new("yes");
    public static ButtonKind No => new("no");
    public static ButtonKind Video => new("video");
    public static ButtonKind Diamonds => new("diamonds");
    public static ButtonKind Extra => new("extra");
    public static ButtonKind Shop => new("shop");
    public static ButtonKind Turbo => new("turbo");
    public static ButtonKind Neutral => new("neutral");
}
