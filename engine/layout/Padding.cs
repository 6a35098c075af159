namespace Engine;

/// <summary>The space that a row, column or list leaves free at its edges.</summary>
public readonly record struct Padding(float Left, float Top, float Right, float Bottom);
