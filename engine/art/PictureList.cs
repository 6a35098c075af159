using System.Numerics;
using System.Text.Json;

namespace Engine;

/// <summary>The textures that a JSON file lists, and the sprites on them.</summary>
sealed class PictureList
{
    public sealed record Page(string Set, Resource Resource, PictureTexture Texture);

    readonly Dictionary<string, Sprite> _sprites = [];
    readonly List<Page> _pages = [];

    /// <summary>Reads the JSON file. Its textures are only loaded when they are needed.</summary>
    public PictureList(string folder, string name)
    {
        try
        {
            // The first use of JsonDocument is much faster than that of JsonSerializer.
            using var list = JsonDocument.Parse(File.ReadAllBytes(Path.Combine(folder, name)));
            foreach (var page in list.RootElement.EnumerateArray()) Add(page, folder);
        }
        catch (Exception e) when (e is IOException or JsonException)
        {
            Art.ReportMissing(name, $"there are no pictures: {e.Message}");
            Failure = Resource.Unreadable(name);
        }
    }

    public IReadOnlyList<Page> Pages => _pages;

    /// <summary>If the JSON file cannot be read, a resource that reports this error when it is loaded. Otherwise null.</summary>
    public Resource? Failure { get; }

    public Sprite? Find(ReadOnlySpan<char> name) =>
        _sprites.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(name, out var sprite) ? sprite : null;

    void Add(JsonElement page, string folder)
    {
        var (file, size) = (Text(page, "File"), Point(page, "Size"));
        var texture = new PictureTexture(Path.Combine(folder, file), Enum.Parse<Sampling>(Text(page, "Sampling")));
        _pages.Add(new(Text(page, "Set"), new Resource(file, (long)(size.X * size.Y * 4), texture.Load), texture));
        foreach (var picture in page.GetProperty("Pictures").EnumerateArray())
        {
            var pixels = Edges(picture, "Place");
            var uv = new Area(pixels.Left / size.X, pixels.Bottom / size.Y, pixels.Right / size.X, pixels.Top / size.Y);
            _sprites.Add(Text(picture, "Name"), new Sprite(texture, uv, Point(picture, "Size"))
            {
                Trim = Edges(picture, "Trim"),
                Border = Edges(picture, "Border"),
                Pivot = Point(picture, "Pivot"),
                Mask = picture.TryGetProperty("Mask", out var mask) ? [.. mask.EnumerateArray().Select(static row => row.GetUInt32())] : null,
                Tint = Color.TryParse(picture.GetProperty("Tint").GetString(), out var tint) ? tint : Color.White,
            });
        }
    }

    static string Text(JsonElement entry, string name) => entry.GetProperty(name).GetString()!;

    static Vector2 Point(JsonElement entry, string name)
    {
        var numbers = entry.GetProperty(name);
        return new(numbers[0].GetSingle(), numbers[1].GetSingle());
    }

    static Area Edges(JsonElement entry, string name)
    {
        var numbers = entry.GetProperty(name);
        return new(numbers[0].GetSingle(), numbers[1].GetSingle(), numbers[2].GetSingle(), numbers[3].GetSingle());
    }
}
