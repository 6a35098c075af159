namespace Framework;

/// <summary>A number that no field holds as it is, so that searching the memory for it finds nothing. Used like a plain number.</summary>
public interface ISValue<T>
{
    T Value { get; set; }
}
