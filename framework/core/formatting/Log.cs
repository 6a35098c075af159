namespace Framework;

/// <summary>Formats the beginning of log lines.</summary>
public static class Log
{
    /// <param name="caller">The object that logs, or its name.</param>
    public static RichText I(object caller, string method = "") =>
        HT.Space(HT.BctSquare(caller as string ?? caller.GetType().GetFriendlyName())) + (method == "" ? RichText.EMPTY : HT.Space(method));

    /// <summary>Formats the beginning of a log line. The preset is ignored, because the log is plain text.</summary>
    public static RichText I(object caller, EditorSkinColorHtmlTagPreset preset) => I(caller);

    /// <inheritdoc cref="I(object, EditorSkinColorHtmlTagPreset)"/>
    public static RichText I(object caller, string method, EditorSkinColorHtmlTagPreset preset) => I(caller, method);
}

/// <summary>A text colour for light backgrounds and one for dark backgrounds.</summary>
public sealed record EditorSkinColorHtmlTagPreset(RichText LightColor, RichText DarkColor)
{
    public EditorSkinColorHtmlTagPreset(string lightColor, string darkColor) : this(RichText.Color(lightColor), RichText.Color(darkColor)) { }

    public RichText Color => DarkColor;
}

/// <summary>Colours for different kinds of log lines.</summary>
public static class LogCP
{
    public static readonly EditorSkinColorHtmlTagPreset
        Yellow = new("#948200", "#FFFA5C"),
        Red = new("#820003", "#FF5947"),
        Blue = new("#001C82", "#757AF0"),
        Green = new("#057800", "#00CC05"),
        Cyan = new("#008C91", "#00DBDB"),
        Magenta = new("#8C0096", "#E04FE0");
}
