namespace Framework;

/// <summary>How a line of the log begins.</summary>
public static class Log
{
    /// <param name="caller">Its name, or the object itself.</param>
    public static RichText I(object caller, string method = "") =>
        HT.Space(HT.BctSquare(caller as string ?? caller.GetType().GetFriendlyName())) + (method == "" ? RichText.EMPTY : HT.Space(method));

    /// <summary>The preset tells who reads the code what kind of line it is; the text stays plain.</summary>
    public static RichText I(object caller, EditorSkinColorHtmlTagPreset preset) => I(caller);

    /// <inheritdoc cref="I(object, EditorSkinColorHtmlTagPreset)"/>
    public static RichText I(object caller, string method, EditorSkinColorHtmlTagPreset preset) => I(caller, method);
}

/// <summary>One colour for a light and one for a dark ground.</summary>
public sealed record EditorSkinColorHtmlTagPreset(RichText LightColor, RichText DarkColor)
{
    public EditorSkinColorHtmlTagPreset(string lightColor, string darkColor) : this(RichText.Color(lightColor), RichText.Color(darkColor)) { }

    /// <summary>The log's ground is dark.</summary>
    public RichText Color => DarkColor;
}

/// <summary>Colours that tell kinds of log lines apart.</summary>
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
