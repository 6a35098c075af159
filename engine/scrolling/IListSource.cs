namespace Engine;

/// <summary>Provides the rows of a <see cref="RecyclingList"/>.</summary>
public interface IListSource
{
    int RowCount { get; }

    float GetHeight(int row);

    /// <summary>Returns a cell that shows the given row. The cell has to come from <see cref="RecyclingList.Take"/>.</summary>
    ListCell GetCell(int row, RecyclingList list);
}
