namespace Framework;

/// <summary>For the layer of the windows.</summary>
public sealed class WindowPositionTranslator : ACanvasPositionTranslator;
