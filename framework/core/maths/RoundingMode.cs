namespace Framework;

public enum RoundingMode
{
    Floor,

    /// <summary>Rounds to the nearest integer, and halves to the even one.</summary>
    Nearest,
    Ceil,
}
