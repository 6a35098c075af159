namespace Game;

/// <summary>Marks an object that should be hidden in videos of the game.</summary>
public sealed class DisableForVideo : Component;

/// <summary>Marks the panel with the controls for recording videos of the game.</summary>
public sealed class VideoControlPanel : Component;
