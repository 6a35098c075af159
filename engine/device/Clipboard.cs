using Raylib_cs;

namespace Engine;

/// <summary>What the player can paste into another program.</summary>
public static class Clipboard
{
    static readonly PerRun<string> Here = new(() => "");

    public static string Text
    {
        get => Here.Value;
        set
        {
            Here.Value = value;
            if (Run.Current.Options.IsPlayed) Raylib.SetClipboardText(value);
        }
    }
}
