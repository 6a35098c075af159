namespace Engine;

/// <summary>The pictures of a button. A state without one keeps the usual picture.</summary>
/// <param name="Pressed">While it is held down.</param>
/// <param name="Locked">While it may not be pressed.</param>
public sealed record ButtonAppearance(Sprite Normal, Sprite? Pressed = null, Sprite? Locked = null)
{
    /// <summary>The label's colours while the button may not be pressed.</summary>
    public Color LockedLetters { get; init; } = Color.White;
    public Color LockedInk { get; init; } = Color.Black;
}
