using Engine;

namespace Framework.Core.Versions;

/// <summary>The version of this build.</summary>
public sealed class GameVersion : DataAsset
{
    public required Version Version { get; init; }
}
