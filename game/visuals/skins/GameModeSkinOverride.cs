namespace Game;

/// <summary>A skin that replaces the usual one of a game mode if a condition is met.</summary>
/// <param name="Skin">The other skin. It has the same <see cref="AGameModeSkin.EventGameModePrefix"/>, and thus the same saves.</param>
public sealed record GameModeSkinOverride(ICondition OverrideCondition, Asset Skin);
