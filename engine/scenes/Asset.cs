using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A data asset of content, whatever its type.</summary>
public abstract class Asset
{
    /// <summary>The type that its field declares.</summary>
    public abstract Type Type { get; }
    public abstract DataAsset Data { get; }
}

/// <summary>Names a data asset in content and makes it when it is first read. Converts to it.</summary>
/// <param name="name">Filled by the compiler: the field's own name.</param>
public sealed class Asset<T>(Func<T> build, [CallerMemberName] string name = "") : Asset where T : DataAsset
{
    readonly PerRun<T?> _value = new();

    public T Value => _value.Value ?? Load();

    public override Type Type => typeof(T);
    public override DataAsset Data => Value;

    T Load()
    {
        var asset = build();
        asset.Name = name;
        _value.Value = asset;
        Run.Current.Assets.Add(asset);
        asset.OnLoaded();
        return asset;
    }

    public static implicit operator T(Asset<T> asset) => asset.Value;
}
