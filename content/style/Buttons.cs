namespace Content;

/// <summary>The colour of a button, which shows its purpose, and its shape: normal, small or square.</summary>
public sealed record ButtonKind(string Color, string Shape = "")
{
    /// <summary>This button kind with the shape for small buttons, which are usually less than 70 canvas units high.</summary>
    public ButtonKind Small => this with { Shape = "small-" };
    public ButtonKind Square => this with { Shape = "square-" };

    public ButtonAppearance Appearance => new(Picture(Color), Picture(Color + "-pressed"), Picture("disabled"))
    {
        LockedLetters = Colors.DisabledText,
        LockedInk = Colors.DisabledInk,
    };

    /// <summary>
    /// The height of the button's visible lower edge, in canvas units. The button's contents are usually centred above this edge.
    /// </summary>
    public float Lip => Shape == "small-" ? 4.5f : 8.2f;

    public Sprite Shadow => Sprite.Of(Shape == "small-" ? "shadows/small-button-shadow" : "shadows/button-shadow");

    /// <summary>
    /// The area of the button's shadow, relative to the button. The shadow is a little larger than the button and lies a little lower.
    /// </summary>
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
    /// <summary>The usual kind of buttons that confirm, buy or claim something.</summary>
    public static ButtonKind Yes => new("yes");
    public static ButtonKind No => new("no");
    public static ButtonKind Video => new("video");
    public static ButtonKind Diamonds => new("diamonds");
    public static ButtonKind Extra => new("extra");
    public static ButtonKind Shop => new("shop");
    public static ButtonKind Turbo => new("turbo");
    public static ButtonKind Neutral => new("neutral");
}
