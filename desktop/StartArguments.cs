/// <summary>The arguments of the command line.</summary>
/// <param name="Width">The width of the window in pixels. If width and height are null, the window fits the monitor.</param>
/// <param name="PictureFile">The file that gets a new screenshot every second, or null.</param>
/// <param name="Reminder">The id of a reminder to show. The game then only starts if the player clicks on the reminder.</param>
/// <param name="HasTools">Whether the developer's tools are available.</param>
record StartArguments(int? Width, int? Height, string? PictureFile, int? Reminder, bool HasTools)
{
    public static string Help => $"""
        Unitor [OPTIONS]

          --size 360x640    Opens a window of this size.
          --picture FILE    Saves a screenshot to this file every second.
          --developer       Adds tools, which change the player's own saves.{FolderHint}
          --help            Shows this help.
        """;

    static string FolderHint => OperatingSystem.IsLinux() ? " Set XDG_DATA_HOME to play in another folder." : "";

    /// <summary>Reads the arguments, also "--remind", which only the scheduler of the system uses.</summary>
    /// <returns>The arguments, or null if one of them is unknown or invalid.</returns>
    public static StartArguments? Read(ReadOnlySpan<string> arguments)
    {
        var result = new StartArguments(null, null, null, null, HasTools: false);
        while (arguments.Length > 0)
        {
            if (arguments[0] == "--developer")
            {
                result = result with { HasTools = true };
                arguments = arguments[1..];
                continue;
            }
            if (arguments is ["--size", var size, ..] && size.Split('x') is [var first, var second]
                && int.TryParse(first, out int width) && int.TryParse(second, out int height) && width > 0 && height > 0)
                result = result with { Width = width, Height = height };
            else if (arguments is ["--picture", var file, ..]) result = result with { PictureFile = file };
            else if (arguments is ["--remind", var reminder, ..] && int.TryParse(reminder, out int id)) result = result with { Reminder = id };
            else return null;
            arguments = arguments[2..];
        }
        return result;
    }
}
