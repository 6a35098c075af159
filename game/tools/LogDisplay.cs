namespace Game;

/// <summary>The latest lines of the log.</summary>
public sealed class LogDisplay : Component
{
    const int Lines = 15, TimeLength = 12;

    public required Label Label { get; init; }

    protected override void OnEnabled() => Label.Text = string.Join('\n', GameLog.LastLines.TakeLast(Lines).Select(Mark));

    /// <summary>The word before the colon says what the line is about.</summary>
    static string Mark(string line)
    {
        string said = line.Split('\n')[0][TimeLength..].Trim();
        int colon = said.IndexOf(": ", StringComparison.Ordinal);
        string about = colon < 0 ? "" : said[..colon];
        if (about == "" || about.Contains(' ')) return said;
        if (about == "error") return HT.Red(Log.I(about) + said[(colon + 2)..]);
        var preset = about == "warning" ? LogCP.Yellow : LogCP.Blue;
        return Log.I(about) / preset.LightColor + said[(colon + 2)..];
    }
}
