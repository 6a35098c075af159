namespace Game;

/// <summary>Marks what is not to be seen in a film of the game.</summary>
public sealed class DisableForVideo : Component;

/// <summary>Marks from where such a film is directed.</summary>
public sealed class VideoControlPanel : Component;
