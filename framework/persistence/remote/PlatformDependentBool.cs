namespace Framework;

/// <summary>A yes or no for each kind of device that the game is made for.</summary>
public sealed record PlatformDependentBool
{
    public bool Android { get; init; }
    public bool Ios { get; init; }
    public bool Other { get; init; }

    /// <summary>For this one: a desktop is neither of the first two.</summary>
    public bool Value => Other;
}
