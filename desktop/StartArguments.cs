/// <summary>What the game can be told at its start, for tests and for looking.</summary>
/// <param name="Reminder">The number of a message to show, in the place of the game.</param>
/// <param name="HasTools">For whoever works on the game.</param>
record StartArguments(int? Width, int? Height, string? PictureFile, int? Reminder, bool HasTools)
{
    public static string Help => $"""
        Unitor [OPTIONS]

          --size 360x640    Opens a window of that size.
          --picture FILE    Keeps a picture of the window in that file.
          --developer       Brings tools, which change the player's own saves.{OtherFolder}
          --help            Says this.
        """;

    static string OtherFolder => OperatingSystem.IsLinux() ? " Set XDG_DATA_HOME to play in another folder." : "";

    /// <summary>None when something is not understood.</summary>
    public static StartArguments? Read(ReadOnlySpan<string> arguments)
    {
        var read = new StartArguments(null, null, null, null, HasTools: false);
        while (arguments.Length > 0)
        {
            int known = 2;
            if (arguments[0] == "--developer") (read, known) = (read with { HasTools = true }, 1);
            else if (arguments is ["--size", var size, ..] && size.Split('x') is [var first, var second]
                && int.TryParse(first, out int width) && int.TryParse(second, out int height) && width > 0 && height > 0)
                read = read with { Width = width, Height = height };
            else if (arguments is ["--picture", var file, ..]) read = read with { PictureFile = file };
            else if (arguments is ["--remind", var reminder, ..] && int.TryParse(reminder, out int id)) read = read with { Reminder = id };
            else return null;
            arguments = arguments[known..];
        }
        return read;
    }
}
