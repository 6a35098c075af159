namespace Engine;

/// <summary>Shows one row of a <see cref="RecyclingList"/>. Has to be on the root object of the template for such rows.</summary>
public abstract class ListCell : Component
{
    /// <summary>The index of the row that this cell shows at the moment.</summary>
    public int Row { get; internal set; }

    /// <summary>Updates the cell with the current data of its row.</summary>
    public virtual void RefreshCell() { }
}
