namespace Engine;

/// <summary>Room that stays free at the edges.</summary>
public readonly record struct Padding(float Left, float Top, float Right, float Bottom);
