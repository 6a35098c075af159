namespace Engine;

/// <summary>The sprites of a button. A state without a sprite of its own uses the normal one.</summary>
/// <param name="Pressed">The sprite while the button is held down.</param>
/// <param name="Locked">The sprite while the button is locked.</param>
public sealed record ButtonAppearance(Sprite Normal, Sprite? Pressed = null, Sprite? Locked = null)
{
    /// <summary>
    /// The colour of the button's label while the button is locked. <see cref="LockedInk"/> colours the label's outline, shadow or glow.
    /// </summary>
    public Color LockedLetters { get; init; } = Color.White;
    public Color LockedInk { get; init; } = Color.Black;
}
