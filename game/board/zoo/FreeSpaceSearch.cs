using System.Numerics;

namespace Game;

/// <summary>Cuts a piece of ground into cells, and finds one with few animals in it and round it.</summary>
public sealed class FreeSpaceSearch(Area ground)
{
    public const int Side = 8;
    const int Reach = 3;

    /// <summary>How far an animal is felt along a row or column.</summary>
    static readonly float[] Blur = [1 / 64f, 6 / 64f, 15 / 64f, 20 / 64f, 15 / 64f, 6 / 64f, 1 / 64f];

    /// <summary>Where a walk likes to lead, from the cell in the middle: away from there, but not far.</summary>
    static readonly int[][] Proximity = [[1, 4, 10, 4, 1], [4, 9, 7, 9, 4], [10, 7, 0, 7, 10], [4, 9, 7, 9, 4], [1, 4, 10, 4, 1]];

    readonly int[,] _population = new int[Side, Side];

    /// <summary>Counts an animal that stands at a place.</summary>
    public void Add(Vector2 place)
    {
        var (column, row) = GetCellByPoint(place);
        _population[column, row]++;
    }

    /// <summary>A point beyond the ground belongs to the nearest cell, one between two to the lower or left one.</summary>
    public (int Column, int Row) GetCellByPoint(Vector2 point)
    {
        var share = (point - ground.Corner) / ground.Size * Side;
        return (Number(share.X), Number(share.Y));

        static int Number(float share) => Math.Clamp((int)MathF.Ceiling(share) - 1, 0, Side - 1);
    }

    /// <summary>How crowded a cell is. At the edge of the ground its last cells go on.</summary>
    public float GetDensity(int column, int row)
    {
        float density = 0;
        for (int x = -Reach; x <= Reach; x++)
            for (int y = -Reach; y <= Reach; y++)
                density += Blur[x + Reach] * Blur[y + Reach] * _population[Math.Clamp(column + x, 0, Side - 1), Math.Clamp(row + y, 0, Side - 1)];
        return density;
    }

    /// <param name="near">The cell is one of those round this point. None for the emptiest of all.</param>
    public (int Column, int Row) FindFreeSpace(Vector2? near = null)
    {
        var start = near is { } point ? GetCellByPoint(point) : default;
        var candidates = new List<(int, int)>();
        float best = 0;
        for (int column = 0; column < Side; column++)
        {
            for (int row = 0; row < Side; row++)
            {
                int weight = near == null ? 1 : GetProximity(column - start.Column, row - start.Row);
                float score = weight * (1000 - GetDensity(column, row));
                if (weight == 0 || score < best) continue;
                if (score > best) candidates.Clear();
                best = score;
                candidates.Add((column, row));
            }
        }
        return candidates.SelectRandom();
    }

    static int GetProximity(int x, int y) => Math.Max(Math.Abs(x), Math.Abs(y)) > 2 ? 0 : Proximity[x + 2][y + 2];

    /// <summary>A random point in a cell.</summary>
    public Vector2 GetRandomPositionInside((int Column, int Row) cell)
    {
        var share = new Vector2(cell.Column + Chance.Range(0f, 1f), cell.Row + Chance.Range(0f, 1f)) / Side;
        return ground.Corner + ground.Size * share;
    }
}
