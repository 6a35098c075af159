namespace Framework;

public enum RoundingMode
{
    Floor,

    /// <summary>Halves go to the even neighbour.</summary>
    Nearest,
    Ceil,
}
