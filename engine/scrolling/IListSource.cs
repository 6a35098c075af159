namespace Engine;

/// <summary>Tells a <see cref="RecyclingList"/> what it shows.</summary>
public interface IListSource
{
    int RowCount { get; }

    float GetHeight(int row);

    /// <summary>A cell that <see cref="RecyclingList.Take"/> gave, filled for the row.</summary>
    ListCell GetCell(int row, RecyclingList list);
}
