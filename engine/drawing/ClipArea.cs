namespace Engine;

/// <summary>
/// Clips its object, and all objects below it in the tree, to the object's area. What is outside is invisible and cannot be clicked.
/// </summary>
public sealed class ClipArea : Component;
