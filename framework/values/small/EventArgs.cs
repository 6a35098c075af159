namespace Framework.Values.Small;

/// <summary>For events that have nothing to tell but who raised them.</summary>
public sealed class EventArgs
{
    public static readonly EventArgs Empty = new();
}

public delegate void BaseEventHandler(object sender);

public delegate void BaseEventHandler<in T>(T sender);

public delegate void EventHandler(object sender, EventArgs e);

public delegate void EventHandler<in T>(object sender, T argument);

public delegate void EventHandler<in T, in U>(T first, U second);
