using System.Numerics;

namespace Game;

/// <summary>Divides an area into a grid of cells, and finds a cell with few animals in and around it.</summary>
/// <param name="depth">How many times the area is halved, alternately into columns and into rows.</param>
public sealed class FreeSpaceSearch(Area ground, int depth = FreeSpaceSearch.ZooDepth)
{
    public const int ZooDepth = 6;
    const int BlurRadius = 3;

    /// <summary>
    /// The weights with which <see cref="GetDensity"/> counts animals, from 3 columns to the left of a cell to 3 columns to its right. The
    /// same weights apply to rows.
    /// </summary>
    static readonly float[] Blur = [1 / 64f, 6 / 64f, 15 / 64f, 20 / 64f, 15 / 64f, 6 / 64f, 1 / 64f];

    /// <summary>
    /// How suitable the cells around an animal are as the target of a short walk. The cell of the animal itself is in the centre, and is
    /// not suitable.
    /// </summary>
    static readonly Kernel2D Proximity = new([[1, 4, 10, 4, 1], [4, 9, 7, 9, 4], [10, 7, 0, 7, 10], [4, 9, 7, 9, 4], [1, 4, 10, 4, 1]]);

    readonly int[,] _population = new int[1 << (depth + 1) / 2, 1 << depth / 2];

    public int NumCols => _population.GetLength(0);
    public int NumRows => _population.GetLength(1);
    Vector2 GridSize => new(NumCols, NumRows);

    /// <summary>Adds an animal to the grid cell at this position.</summary>
    public void Add(Vector2 position)
    {
        var (column, row) = GetCellByPoint(position);
        _population[column, row]++;
    }

    /// <summary>
    /// Returns the cell that contains a point, or the nearest cell if the point is outside the area. A point on the border between two
    /// cells belongs to the left or lower one.
    /// </summary>
    public (int Column, int Row) GetCellByPoint(Vector2 point)
    {
        var inCells = (point - ground.BottomLeft) / ground.Size * GridSize;
        return (Number(inCells.X, NumCols), Number(inCells.Y, NumRows));

        static int Number(float position, int count) => Math.Clamp((int)MathF.Ceiling(position) - 1, 0, count - 1);
    }

    /// <summary>Returns the weighted number of animals in and around a cell. Near animals count more than distant ones.</summary>
    public float GetDensity(int column, int row)
    {
        float density = 0;
        for (int x = -BlurRadius; x <= BlurRadius; x++)
            for (int y = -BlurRadius; y <= BlurRadius; y++)
                density += Blur[x + BlurRadius] * Blur[y + BlurRadius]
                    * _population[Math.Clamp(column + x, 0, NumCols - 1), Math.Clamp(row + y, 0, NumRows - 1)];
        return density;
    }

    /// <summary>Returns a cell with few animals in and around it, at random if several cells are equally good.</summary>
    /// <param name="near">The position of an animal that wants to take a short walk. The search then returns a cell close to this position,
    /// but not the animal's own cell. Null to find the least crowded cell of the whole area.</param>
    public (int Column, int Row) FindFreeSpace(Vector2? near = null)
    {
        var start = near is { } point ? GetCellByPoint(point) : default;
        var candidates = new List<(int, int)>();
        float best = 0;
        for (int column = 0; column < NumCols; column++)
        {
            for (int row = 0; row < NumRows; row++)
            {
                float weight = near == null ? 1 : Proximity.GetWeight(column - start.Column, row - start.Row);
                float score = weight * (1000 - GetDensity(column, row));
                if (weight == 0 || score < best) continue;
                if (score > best) candidates.Clear();
                best = score;
                candidates.Add((column, row));
            }
        }
        return candidates.SelectRandom();
    }

    /// <summary>Returns a random point in a cell.</summary>
    public Vector2 GetRandomPositionInside((int Column, int Row) cell)
    {
        var fraction = new Vector2(cell.Column + Chance.Range(0f, 1f), cell.Row + Chance.Range(0f, 1f)) / GridSize;
        return ground.BottomLeft + ground.Size * fraction;
    }
}
