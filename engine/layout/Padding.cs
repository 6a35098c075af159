namespace Engine;

/// <summary>The space that a layout leaves free at its edges.</summary>
public readonly record struct Padding(float Left, float Top, float Right, float Bottom);
