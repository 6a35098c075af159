namespace Engine;

/// <summary>Clips the objects below it to its own object's area. What is outside is invisible and cannot be clicked.</summary>
public sealed class ClipArea : Component;
