/*
 * Immutable grid dimensions, of which JSON holds only W and H.
 */
using Newtonsoft.Json;

namespace Framework;

/// <summary>The size of a grid, in cells.</summary>
[JsonObject(MemberSerialization.OptIn)]
public readonly record struct Size([property: JsonProperty("W")] int Width, [property: JsonProperty("H")] int Height)
{
    public int Length => Width * Height;

    /// <summary>
    /// For 3 by 2 cells, (2, 1) is inside and (3, 1) outside.
    /// </summary>
    public bool Contains(int x, int y) => x >= 0 && y >= 0 && x < Width && y < Height;

    public override string ToString() => $"({Width}, {Height})";
}
