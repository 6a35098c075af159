namespace Engine;

/// <summary>Cuts off what lies below it outside of its object's area, for the eye and for the pointer.</summary>
public sealed class ClipArea : Component;
