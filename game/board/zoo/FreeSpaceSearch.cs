using System.Numerics;

namespace Game;

/// <summary>Cuts a piece of ground into cells, and finds one with few animals in it and round it.</summary>
/// <param name="depth">How often it is halved, in turns across and along.</param>
public sealed class FreeSpaceSearch(Area ground, int depth = FreeSpaceSearch.ZooDepth)
{
    public const int ZooDepth = 6;
    const int Reach = 3;

    /// <summary>How far an animal is felt along a row or column.</summary>
    static readonly float[] Blur = [1 / 64f, 6 / 64f, 15 / 64f, 20 / 64f, 15 / 64f, 6 / 64f, 1 / 64f];

    /// <summary>Where a walk likes to lead, from the cell in the middle: away from there, but not far.</summary>
    static readonly Kernel2D Proximity = new([[1, 4, 10, 4, 1], [4, 9, 7, 9, 4], [10, 7, 0, 7, 10], [4, 9, 7, 9, 4], [1, 4, 10, 4, 1]]);

    readonly int[,] _population = new int[1 << (depth + 1) / 2, 1 << depth / 2];

    public int NumCols => _population.GetLength(0);
    public int NumRows => _population.GetLength(1);
    Vector2 Sides => new(NumCols, NumRows);

    /// <summary>Counts an animal that stands at a place.</summary>
    public void Add(Vector2 position)
    {
        var (column, row) = GetCellByPoint(position);
        _population[column, row]++;
    }

    /// <summary>A point beyond the ground belongs to the nearest cell, one between two to the lower or left one.</summary>
    public (int Column, int Row) GetCellByPoint(Vector2 point)
    {
        var share = (point - ground.BottomLeft) / ground.Size * Sides;
        return (Number(share.X, NumCols), Number(share.Y, NumRows));

        static int Number(float fraction, int count) => Math.Clamp((int)MathF.Ceiling(fraction) - 1, 0, count - 1);
    }

    /// <summary>How crowded a cell is. At the edge of the ground its last cells go on.</summary>
    public float GetDensity(int column, int row)
    {
        float density = 0;
        for (int x = -Reach; x <= Reach; x++)
            for (int y = -Reach; y <= Reach; y++)
                density += Blur[x + Reach] * Blur[y + Reach]
                    * _population[Math.Clamp(column + x, 0, NumCols - 1), Math.Clamp(row + y, 0, NumRows - 1)];
        return density;
    }

    /// <param name="near">The cell is one of those round this point. None for the emptiest of all.</param>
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

    /// <summary>A random point in a cell.</summary>
    public Vector2 GetRandomPositionInside((int Column, int Row) cell)
    {
        var share = new Vector2(cell.Column + Chance.Range(0f, 1f), cell.Row + Chance.Range(0f, 1f)) / Sides;
        return ground.BottomLeft + ground.Size * share;
    }
}
