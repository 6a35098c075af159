using System.Text;

namespace Engine;

/// <summary>The game's texts in the player's language, by terms such as "hint.merge".</summary>
public static class Terms
{
    const string Preference = "language";

    sealed class State
    {
        public Language Language = Find(Preferences.Get(Preference, otherwise: "")) ?? Engine.Language.All[0];
        public Action? Changed;
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    /// <summary>The names of all languages, such as "English".</summary>
    public static IEnumerable<string> Languages => Engine.Language.All.Select(language => language.Name);

    /// <summary>The name of the player's language. A change is saved for later runs of the game.</summary>
    public static string Language
    {
        get => ThisRun.Value.Language.Name;
        set
        {
            if (value == Language || FindOrReport(value) is not { } language) return;
            ThisRun.Value.Language = language;
            Preferences.Set(Preference, value);
            foreach (var text in SceneObject.FindAll<Localize>()) text.Refresh(); // inactive texts are updated when they are enabled
            ThisRun.Value.Changed?.Invoke();
        }
    }

    /// <summary>
    /// Dispatched when the player has changed the language, after each active <see cref="Localize"/> has updated its label.
    /// </summary>
    public static event Action LanguageChanged
    {
        add => ThisRun.Value.Changed += value;
        remove => ThisRun.Value.Changed -= value;
    }

    /// <summary>All characters in the texts of the player's language, and those of ASCII, for example for numbers.</summary>
    public static string Characters => ThisRun.Value.Language.Characters;

    /// <summary>
    /// Empty if the English texts could be read. Otherwise, this contains a resource that always fails to load. Its failure stops the game
    /// with a message, because the game cannot be shown without these texts.
    /// </summary>
    public static IEnumerable<Resource> Resources => Engine.Language.All[0].Failure is { } failure ? [failure] : [];

    public static bool Has(string term) => Find(term, ThisRun.Value.Language) != null;

    /// <summary>
    /// Returns the text of a term, in English if the language lacks it. If English lacks it, too, an error is logged and the term itself is
    /// returned.
    /// </summary>
    /// <param name="language">The name of the language, or null for that of the player.</param>
    public static string Translate(string term, string? language = null)
    {
        if (term == "") return "";
        if (Find(term, language == null ? null : FindOrReport(language)) is { } text) return text;
        GameLog.Error($"there is no text \"{term}\"");
        return term;
    }

    /// <summary>
    /// Replaces parameters in a text, which are written as {[NAME]}, by their values. Parameters without a value stay in the text.
    /// </summary>
    /// <param name="valueOf">Returns the value of a parameter, or null. Called for each parameter, in the order of the text.</param>
    /// <param name="translates">Whether to translate a value that is itself a term, such as "hint.merge".</param>
    public static string Fill(string text, Func<string, string?> valueOf, bool translates = false)
    {
        const string opening = "{[", closing = "]}";
        int start = text.IndexOf(opening, StringComparison.Ordinal), done = 0;
        if (start < 0) return text;
        var filled = new StringBuilder();
        while (start >= 0)
        {
            int end = text.IndexOf(closing, start, StringComparison.Ordinal);
            if (end < 0) break;
            if (valueOf(text[(start + opening.Length)..end]) is { } value)
            {
                filled.Append(text, done, start - done).Append(translates && Has(value) ? Translate(value) : value);
                done = end + closing.Length;
            }
            start = text.IndexOf(opening, end, StringComparison.Ordinal);
        }
        return filled.Append(text, done, text.Length - done).ToString();
    }

    /// <summary>
    /// Replaces parameters in a text by values from the object's components. The first enabled <see cref="IParameterProvider"/> that has a
    /// value decides.
    /// </summary>
    public static string Fill(string text, SceneObject sceneObject) => Fill(text, name =>
    {
        foreach (var component in sceneObject.Components)
        {
            if (component is not ({ Enabled: true, IsDestroyed: false } and IParameterProvider provider)) continue;
            if (provider.ValueOf(name) is { } value) return value;
        }
        return null;
    });

    static string? Find(string term, Language? language) =>
        (language ?? ThisRun.Value.Language).Find(term) ?? Engine.Language.All[0].Find(term);

    static Language? FindOrReport(string name)
    {
        var language = Find(name);
        if (language == null) GameLog.Error($"there is no language \"{name}\"");
        return language;
    }

    static Language? Find(string name) => Engine.Language.All.FirstOrDefault(language => language.Name == name);
}
