namespace Game;

/// <summary>
/// Lets the input field on the same object refuse characters that are not allowed in player names, or missing in the font.
/// </summary>
public sealed class PlayerNameValidator : Component
{
    public bool AllowLetters { get; init; } = true;
    public bool AllowNumbers { get; init; } = true;
    public bool AllowSpaces { get; init; } = true;
    public string AdditionalAllowedChars { get; init; } = "";

    protected override void OnEnabled() => Get<InputField>()!.Validate = Validate;

    protected override void OnDisabled()
    {
        if (Get<InputField>() is { } field) field.Validate = null;
    }

    /// <returns>The character, or '\0' if it is not allowed.</returns>
    public char Validate(string text, int position, char character)
    {
        bool isAllowed = character == ' ' ? AllowSpaces
            : AllowLetters && char.IsLetter(character) || AllowNumbers && char.IsNumber(character) || AdditionalAllowedChars.Contains(character);
        return isAllowed && Get<InputField>()!.Label.Font.Has(character.ToString()) ? character : '\0';
    }
}
