namespace Framework;

/// <summary>A setting that is on or off for each platform.</summary>
public sealed record PlatformDependentBool
{
    public bool Android { get; init; }
    public bool Ios { get; init; }
    public bool Other { get; init; }

    /// <summary>The value for the platform that the game runs on. That is always a desktop, which counts as <see cref="Other"/>.</summary>
    public bool Value => Other;
}
