namespace Game;

/// <summary>Another look for a mode while something holds.</summary>
/// <param name="Skin">Has the same prefix, and so the same board.</param>
public sealed record GameModeSkinOverride(ICondition OverrideCondition, Asset Skin);
