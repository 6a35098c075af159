namespace Engine;

/// <summary>Paint maps of the graphics below are spread over its object's area, so that all layers of a unit keep step.</summary>
public sealed class PaintArea : Component;
