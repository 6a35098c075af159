/*
 * Wraps a Version in a data asset and forwards the IVersion members to it, so formatting and
 * comparison follow its rules.
 */
namespace Framework;

public sealed class GameVersion : DataAsset, IVersion
{
    public required Version Version { get; init; }

    public int Major => Version.Major;
    public int Minor => Version.Minor;
    public int Patch => Version.Patch;
    public int Build => Version.Build;

    public string GetString(int depth, string? prefix = null, string? zeros = null) => Version.GetString(depth, prefix, zeros);

    public int GetCode() => Version.GetCode();

    public int CompareTo(IVersion other, Version.Category mostSpecific = Version.Category.Build) => Version.CompareTo(other, mostSpecific);

    public bool Equals(IVersion? other) => Version.Equals(other);
}
