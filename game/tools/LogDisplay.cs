namespace Game;

/// <summary>Shows the latest lines of the log.</summary>
public sealed class LogDisplay : Component
{
    const int Lines = 15, TimeLength = 12;

    public required Label Label { get; init; }

    protected override void OnEnabled() => Label.Text = string.Join('\n', GameLog.LastLines.TakeLast(Lines).Select(Highlight));

    /// <summary>
    /// Returns the first line of a log entry without its time. Highlights the word before the colon, which names the topic of the entry.
    /// </summary>
    static string Highlight(string entry)
    {
        string text = entry.Split('\n')[0][TimeLength..].Trim();
        int colon = text.IndexOf(": ", StringComparison.Ordinal);
        string topic = colon < 0 ? "" : text[..colon];
        if (topic == "" || topic.Contains(' ')) return text;
        if (topic == "error") return HT.Red(Log.I(topic) + text[(colon + 2)..]);
        var preset = topic == "warning" ? LogCP.Yellow : LogCP.Blue;
        return Log.I(topic) / preset.LightColor + text[(colon + 2)..];
    }
}
