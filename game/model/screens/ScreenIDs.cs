namespace Game;

/// <summary>The names of the game's screens.</summary>
public static class ScreenIDs
{
    public const string MAIN_SCREEN = "Main";
}

public enum ScreenID { Main, Undefined }

/// <summary>Converts the id of a screen to its name, and back.</summary>
public static class ScreenUtils
{
    public const string Menu = ScreenIDs.MAIN_SCREEN, Undefined = "UNDEF";

    /// <summary>The names of the screens, in the order of <see cref="ScreenID"/>.</summary>
    public static string[] ScreenIDStrings { get; } = [Menu, Undefined];

    public static string? ToStringID(this ScreenID id) => ScreenIDStrings.ElementAtOrDefault((int)id);

    public static ScreenID ScreenIDToEnum(string name) => name == Menu ? ScreenID.Main : ScreenID.Undefined;
}
