namespace Game;

/// <summary>An empty class that is reserved for debug options of the notifications.</summary>
public sealed class NotificationDebugOptions;

/// <summary>An empty component that is reserved for the setup of <see cref="NotificationDebugOptions"/>.</summary>
public sealed class NotificationDebugOptionsInitializer : Component;
