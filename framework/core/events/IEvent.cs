namespace Framework;

/// <summary>A fact that one feature announces and any other may listen to.</summary>
public interface IEvent;

public enum HandlerPriority { High, Normal }
