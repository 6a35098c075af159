namespace Game;

/// <summary>A skin that replaces the usual one of a game mode if a condition is met.</summary>
/// <param name="Skin">The skin that replaces the usual one. Both must have the same <see cref="AGameModeSkin.EventGameModePrefix"/>, so
/// that they use the same saves.</param>
public sealed record GameModeSkinOverride(ICondition OverrideCondition, Asset Skin);
