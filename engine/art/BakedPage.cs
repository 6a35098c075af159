using System.Text.Json.Serialization;

namespace Engine;

/// <summary>A texture full of pictures, as the build makes it. The baker writes a list of these and the game reads it.</summary>
/// <param name="Set">What a scene asks for: all pages of a set come together.</param>
public sealed record BakedPage(string File, string Set, Sampling Sampling, int Width, int Height, IReadOnlyList<BakedPicture> Pictures);

/// <summary>One of them. All but the place is in canvas units, from the lower left corner.</summary>
/// <param name="Place">In the page: left, top, right, bottom, in pixels.</param>
/// <param name="Trim">The part that lies in the page: left, bottom, right, top.</param>
public sealed record BakedPicture(string Name, int[] Place, float[] Size, float[] Trim, float[] Border, float[] Pivot, string? Tint);

[JsonSourceGenerationOptions(UseStringEnumConverter = true, DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull)]
[JsonSerializable(typeof(IReadOnlyList<BakedPage>))]
public sealed partial class BakedPages : JsonSerializerContext
{
    public const string File = "pages.json";
}
