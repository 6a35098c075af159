namespace Engine;

/// <summary>Stands on the root of a template for rows of a <see cref="RecyclingList"/>.</summary>
public abstract class ListCell : Component
{
    /// <summary>The row that it shows now.</summary>
    public int Row { get; internal set; }

    /// <summary>Shows the row's data as they are at this moment.</summary>
    public virtual void RefreshCell() { }
}
