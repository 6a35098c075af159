namespace Framework;

/// <summary>Converts positions between the world and the screen with the camera that draws the windows.</summary>
public sealed class WindowPositionTranslator : ACanvasPositionTranslator;
