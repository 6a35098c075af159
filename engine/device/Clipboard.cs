using Raylib_cs;

namespace Engine;

/// <summary>The text that the game has copied, so that the player can paste it into another program.</summary>
public static class Clipboard
{
    static readonly PerRun<string> ThisRun = new(() => "");

    public static string Text
    {
        get => ThisRun.Value;
        set
        {
            ThisRun.Value = value;
            if (Run.Current.Options.IsInteractive) Raylib.SetClipboardText(value);
        }
    }
}
