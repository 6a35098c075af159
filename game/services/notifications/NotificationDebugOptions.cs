namespace Game;

/// <summary>The place for debug options of the notifications. There are none yet.</summary>
public sealed class NotificationDebugOptions;

/// <summary>
/// The place for setting up <see cref="NotificationDebugOptions"/>. The component does nothing as long as there are no options.
/// </summary>
public sealed class NotificationDebugOptionsInitializer : Component;
