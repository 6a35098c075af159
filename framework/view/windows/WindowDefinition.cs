namespace Framework;

public enum WindowPreloadSetting
{
    /// <summary>The window is loaded before it is first opened, and stays loaded.</summary>
    Preload,

    /// <summary>The window is loaded when it is first opened, and stays loaded.</summary>
    LoadAndStore,
    LoadAndDestroy,
}

/// <summary>What happens to the object of a closed window that stays loaded.</summary>
public enum WindowHidingBehaviour
{
    /// <summary>The object stays active, but is transparent and ignores the pointer.</summary>
    Hide,
    Deactivate,
}

/// <summary>Describes a window that can be opened, either with this asset or with its id.</summary>
public sealed class WindowDefinition : DataAsset
{
    public required string ID { get; init; }

    /// <summary>The template of the window. Its root object must have a <see cref="BaseWindowController"/>.</summary>
    public required Template Template { get; init; }
    public WindowPreloadSetting PreloadSetting { get; init; } = WindowPreloadSetting.LoadAndDestroy;
    public WindowHidingBehaviour PoolingBehaviour { get; init; } = WindowHidingBehaviour.Hide;
}
