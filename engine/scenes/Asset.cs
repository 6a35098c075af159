using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Refers to a data asset of any type. The game's content declares data assets in static fields of this kind.</summary>
public abstract class Asset
{
    /// <summary>The declared type of the data asset. The data asset itself can have a derived type.</summary>
    public abstract Type Type { get; }
    public abstract DataAsset Data { get; }
}

/// <summary>Creates a data asset of the game's content when it is first read in a run. Converts implicitly to this data asset.</summary>
/// <param name="name">The name of the data asset. By default, the compiler fills in the name of the field or method that creates this
/// object.</param>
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
