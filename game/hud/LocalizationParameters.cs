namespace Game;

/// <summary>Fills a place in a text that the game makes itself.</summary>
/// <param name="id">Stands in the text as {[ID]}.</param>
public abstract class ALocalizeParameterReplacer(string id)
{
    public abstract bool TryGetParameterValue(out string value);

    public string Apply(string text) => TryGetParameterValue(out string value) ? text.Replace($"{{[{id}]}}", value) : text;
}

/// <summary>The unit that the player has not made yet.</summary>
public sealed class LocalizationParamNextUnitName(string id) : ALocalizeParameterReplacer(id)
{
    public override bool TryGetParameterValue(out string value)
    {
        value = "";
        if (GameMode.Current is not { } mode) return false;
        int next = mode.Economy.CurrentLastUnitLevelDiscovered + 1;
        if (next > mode.Economy.EconomyDefinition.GetMaxUnitLevel()) return false;
        value = mode.GameModeSkin.GetUnitSkinByLevel(next).DisplayName;
        return true;
    }
}

public static class LocalizationParameterExtensions
{
    public static string Apply(this IEnumerable<ALocalizeParameterReplacer> replacers, string text) =>
        replacers.Aggregate(text, static (text, replacer) => replacer.Apply(text));
}
