namespace Game;

/// <summary>Replaces a placeholder in a text with a current value.</summary>
/// <param name="id">The name of the placeholder, which is written as {[id]} in the text.</param>
public abstract class ALocalizeParameterReplacer(string id)
{
    public abstract bool TryGetParameterValue(out string value);

    public string Apply(string text) => TryGetParameterValue(out string value) ? text.Replace($"{{[{id}]}}", value) : text;
}

/// <summary>
/// Replaces a placeholder with the name of the next unit that the player has not discovered yet. If the player has discovered all units,
/// this is the name of the last one.
/// </summary>
public sealed class LocalizationParamNextUnitName(string id) : ALocalizeParameterReplacer(id)
{
    public override bool TryGetParameterValue(out string value)
    {
        value = "";
        if (GameMode.Current is not { } mode) return false;
        int next = Math.Min(mode.Economy.CurrentLastUnitLevelDiscovered + 1, mode.Definition.GetMaxUnitLevel());
        value = mode.GameModeSkin.GetUnitSkinByLevel(next).DisplayName;
        return true;
    }
}

public static class LocalizationParameterExtensions
{
    public static string Apply(this IEnumerable<ALocalizeParameterReplacer> replacers, string text) =>
        replacers.Aggregate(text, static (text, replacer) => replacer.Apply(text));
}
