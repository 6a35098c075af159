namespace Game;

/// <summary>An empty class that is reserved for debug options of the notifications.</summary>
public sealed class NotificationDebugOptions;

/// <summary>An empty placeholder for a component that would set up <see cref="NotificationDebugOptions"/>.</summary>
public sealed class NotificationDebugOptionsInitializer : Component;
