namespace Engine;

/// <summary>Designer data: one object for each run of the game.</summary>
public abstract class DataAsset
{
    public string Name { get; set; } = "";

    protected internal virtual void OnLoaded() { }

    /// <summary>After the last object of the game has ended.</summary>
    protected internal virtual void OnRunEnded() { }

    /// <summary>One without a name is called after its type.</summary>
    public override string ToString() => Name.Length > 0 ? Name : GetType().Name;
}
