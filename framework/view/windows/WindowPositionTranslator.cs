namespace Framework;

/// <summary>Converts positions for the canvas that contains the windows.</summary>
public sealed class WindowPositionTranslator : ACanvasPositionTranslator;
