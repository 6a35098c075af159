namespace Game;

/// <summary>A square table of weights round its middle.</summary>
public sealed class Kernel2D
{
    readonly float[][] _weights;

    public Kernel2D(float[][] weights)
    {
        if (weights.Length % 2 == 0 || weights.Any(column => column.Length != weights.Length))
            throw new ArgumentException("array must be square, with odd number of columns and rows", nameof(weights));
        _weights = weights;
    }

    /// <summary>How far it reaches from the middle; beyond that nothing weighs.</summary>
    public int Radius => _weights.Length / 2;

    public float GetWeight(int xOffset, int yOffset) =>
        Math.Max(Math.Abs(xOffset), Math.Abs(yOffset)) > Radius ? 0 : _weights[Radius + xOffset][Radius + yOffset];
}
