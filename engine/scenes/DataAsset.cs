namespace Engine;

/// <summary>Data for the game, such as settings, definitions or shared values. Each run of the game creates its own objects.</summary>
public abstract class DataAsset
{
    public string Name { get; set; } = "";

    protected internal virtual void OnLoaded() { }

    /// <summary>Called when the game ends, after all scene objects have been destroyed.</summary>
    protected internal virtual void OnRunEnded() { }

    /// <summary>Returns the name of the data asset, or that of its type if it has none.</summary>
    public override string ToString() => Name.Length > 0 ? Name : GetType().Name;
}
