namespace Framework;

public enum WindowPreloadSetting
{
    /// <summary>Loaded before anyone opens it, and kept.</summary>
    Preload,

    /// <summary>Loaded when first opened, and kept.</summary>
    LoadAndStore,
    LoadAndDestroy,
}

/// <summary>How a kept window is put away.</summary>
public enum WindowHidingBehaviour
{
    /// <summary>It stays active, transparent and deaf to the pointer.</summary>
    Hide,
    Deactivate,
}

/// <summary>A window that can be opened, by its id or by this asset itself.</summary>
public sealed class WindowDefinition : DataAsset
{
    public required string ID { get; init; }

    /// <summary>Its root carries a window controller.</summary>
    public required Template Template { get; init; }
    public WindowPreloadSetting PreloadSetting { get; init; } = WindowPreloadSetting.LoadAndDestroy;
    public WindowHidingBehaviour PoolingBehaviour { get; init; } = WindowHidingBehaviour.Hide;
}
