using System.Text;

namespace Engine;

/// <summary>All that the player reads, by terms such as "hint.merge", in the language that is set.</summary>
public static class Terms
{
    const string Preference = "language";

    sealed class State
    {
        public Language Language = Find(Preferences.Get(Preference, otherwise: "")) ?? Engine.Language.All[0];
        public Action? Changed;
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    /// <summary>By their own names, such as "English".</summary>
    public static IEnumerable<string> Languages => Engine.Language.All.Select(language => language.Name);

    /// <summary>The player's choice, which holds for later runs too.</summary>
    public static string Language
    {
        get => ThisRun.Value.Language.Name;
        set
        {
            if (value == Language || Named(value) is not { } language) return;
            ThisRun.Value.Language = language;
            Preferences.Set(Preference, value);
            foreach (var text in SceneObject.FindAll<Localize>()) text.Refresh(); // all others do so when they are switched on
            ThisRun.Value.Changed?.Invoke();
        }
    }

    /// <summary>All labels show the new language already.</summary>
    public static event Action LanguageChanged
    {
        add => ThisRun.Value.Changed += value;
        remove => ThisRun.Value.Changed -= value;
    }

    /// <summary>What texts of this language are written with, numbers included.</summary>
    public static string Characters => ThisRun.Value.Language.Characters;

    /// <summary>For the first scene: the English texts, which stand in for all others.</summary>
    public static IEnumerable<Resource> Resources => Engine.Language.All[0].Failure is { } failure ? [failure] : [];

    public static bool Has(string term) => Find(term, ThisRun.Value.Language) != null;

    /// <summary>A text that the language lacks comes in English. One that is nowhere is an error and shows as its term.</summary>
    /// <param name="language">None for the one that is set.</param>
    public static string Translate(string term, string? language = null)
    {
        if (term == "") return "";
        if (Find(term, language == null ? null : Named(language)) is { } text) return text;
        GameLog.Error($"there is no text \"{term}\"");
        return term;
    }

    /// <summary>Puts values in the places of parameters, which are written {[NAME]}. What has no value stays as it is written.</summary>
    /// <param name="valueOf">Asked from the start of the text to its end.</param>
    /// <param name="translates">Whether a value that is itself a term is translated.</param>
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

    /// <summary>Asks the enabled providers on an object, in the order of its components.</summary>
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

    static Language? Named(string name)
    {
        var language = Find(name);
        if (language == null) GameLog.Error($"there is no language \"{name}\"");
        return language;
    }

    static Language? Find(string name) => Engine.Language.All.FirstOrDefault(language => language.Name == name);
}
