using System.Numerics;
using System.Text.Json;

namespace Engine;

/// <summary>What the baker tells of some pages, and of the pictures on them.</summary>
sealed class PictureList
{
    public sealed record Page(string Set, Resource Resource, PictureTexture Texture);

    readonly Dictionary<string, Sprite> _sprites = [];
    readonly List<Page> _pages = [];

    /// <summary>Reads the list alone. The pages are read when they are asked for.</summary>
    public PictureList(string folder, string name)
    {
        try
        {
            // Starts four times as fast as the serializer.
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

    /// <summary>In the place of all pages, when the list itself cannot be read.</summary>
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
            var place = Edges(picture, "Place");
            var uv = new Area(place.Left / size.X, place.Bottom / size.Y, place.Right / size.X, place.Top / size.Y);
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
