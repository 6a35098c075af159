namespace Engine;

/// <summary>Tells a <see cref="RecyclingList"/> what it shows.</summary>
public interface IListSource
{
    int RowCount { get; }

    float HeightOf(int row);

    /// <summary>A cell that <see cref="RecyclingList.Take"/> gave, filled for the row.</summary>
    ListCell CellOf(int row, RecyclingList list);
}
