namespace Game;

/// <summary>A square table of weights, which are found by their offset from the centre.</summary>
public sealed class Kernel2D
{
    readonly float[][] _weights;

    public Kernel2D(float[][] weights)
    {
        if (weights.Length % 2 == 0 || weights.Any(column => column.Length != weights.Length))
            throw new ArgumentException("array must be square, with odd number of columns and rows", nameof(weights));
        _weights = weights;
    }

    /// <summary>The largest offset from the centre that has a weight. Beyond it, all weights are 0.</summary>
    public int Radius => _weights.Length / 2;

    public float GetWeight(int xOffset, int yOffset) =>
        Math.Max(Math.Abs(xOffset), Math.Abs(yOffset)) > Radius ? 0 : _weights[Radius + xOffset][Radius + yOffset];
}
