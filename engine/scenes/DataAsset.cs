using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Designer data: one object for each run of the game.</summary>
public abstract class DataAsset
{
    public string Name { get; internal set; } = "";

    protected internal virtual void OnLoaded() { }
    protected internal virtual void OnRunEnded() { }
}

/// <summary>Names a data asset in content and makes it when it is first read. Converts to it.</summary>
/// <param name="name">Filled by the compiler: the field's own name.</param>
public sealed class Asset<T>(Func<T> build, [CallerMemberName] string name = "") where T : DataAsset
{
    readonly PerRun<T?> _value = new();

    public T Value => _value.Value ?? Load();

    T Load()
    {
        var asset = build();
        asset.Name = name;
        _value.Value = asset;
        asset.OnLoaded();
        return asset;
    }

    public static implicit operator T(Asset<T> asset) => asset.Value;
}
