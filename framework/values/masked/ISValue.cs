namespace Framework;

/// <summary>
/// A number that is stored masked, so that cheating tools do not find it in the memory. It can be used like a plain number.
/// </summary>
public interface ISValue<T>
{
    T Value { get; set; }
}
