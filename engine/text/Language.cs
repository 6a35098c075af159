using System.Text.Json;

namespace Engine;

/// <summary>
/// The texts of one language, by terms such as "hint.merge". If several games run in one process, as in the tests, they share the texts,
/// because the texts never change.
/// </summary>
sealed class Language
{
    const string NameKey = "language";

    static readonly string Folder = PathUtility.GetAbsolutePath("texts"), English = Path.Combine(Folder, "en.json");
    static readonly string Ascii = string.Concat(Enumerable.Range(' ', '~' - ' ' + 1).Select(code => (char)code));

    readonly Dictionary<string, string> _texts = [];

    Language(string file)
    {
        try
        {
            using var json = JsonDocument.Parse(File.ReadAllBytes(file));
            foreach (var entry in json.RootElement.EnumerateObject())
                if (!_texts.TryAdd(entry.Name, entry.Value.GetString()!)) GameLog.Error($"\"{entry.Name}\" stands twice in {file}");
        }
        catch (Exception e) when (e is IOException or JsonException or InvalidOperationException)
        {
            GameLog.Error($"the texts {file} cannot be read: {e.Message}");
            Failure = Resource.Unreadable(Path.GetFileName(file));
        }
        Name = _texts[NameKey] = _texts.GetValueOrDefault(NameKey, Path.GetFileNameWithoutExtension(file));
    }

    /// <summary>All languages. The first one is English, which replaces texts that are missing in the others.</summary>
    public static IReadOnlyList<Language> All { get; } =
        [new(English), .. Files().Where(file => file != English).Select(file => new Language(file))];

    /// <summary>
    /// A resource that always fails to load, to report that the language's file cannot be read. Null if the file was read.
    /// </summary>
    public Resource? Failure { get; }

    /// <summary>The name of the language, such as "English". <see cref="Find"/> returns it for the term "language".</summary>
    public string Name { get; }

    public string Characters => string.Concat(_texts.Values.Append(Ascii).SelectMany(text => text).Distinct());

    public string? Find(string term) => _texts.GetValueOrDefault(term);

    static IEnumerable<string> Files() =>
        Directory.Exists(Folder) ? Directory.GetFiles(Folder, "*.json").Order(StringComparer.Ordinal) : [];
}
