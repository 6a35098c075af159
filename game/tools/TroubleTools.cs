using System.Collections;
using System.Globalization;

namespace Game;

/// <summary>Freezes the game for some seconds, to test the watchdog that reports freezes.</summary>
public sealed class DebugStallButton : DebugButton
{
    protected override void OnClicked() => PreemptHangs.OnTestButtonClicked();
}

public sealed class DebugCrashButton : DebugButton
{
    protected override void OnClicked() => Device.Crash();
}

/// <summary>Saves a screenshot and the latest lines of the log in the folder "reports", for a report about a bug.</summary>
public sealed class BugReportButton : DebugButton
{
    /// <summary>Whether the report includes a screenshot.</summary>
    public bool TakeScreenshot { get; init; } = true;

    /// <summary>The beginning of the file names of the bug report. The date and time follow it.</summary>
    public string GamePrefix { get; init; } = "";

    static string Folder => Path.Combine(StandardPaths.SaveDataDirectory, "reports");

    protected override void OnClicked()
    {
        var windows = UnitorGame.WindowMgr!;
        windows.CloseWindowImmediately(windows.GetParentWindowDetail(Object)); // this window would cover the game in the screenshot
        AGame.Instance!.StartRoutine(SaveReport());
    }

    IEnumerator SaveReport()
    {
        yield return null; // waits for the next frame, in which the window is no longer visible
        string file = Path.Combine(Folder, GamePrefix + Run.Clock.LocalNow.ToString("yyyy-MM-dd HH.mm.ss", CultureInfo.InvariantCulture));
        FileHelper.SaveData(file + ".txt", string.Join(Environment.NewLine, Describe()));
        if (TakeScreenshot)
        {
            var picture = CachedRenderTextures.CreateScreenshot();
            picture.Save(file + ".png");
            CachedRenderTextures.ReleaseScreenshot(picture);
        }
        GameLog.Write($"report: {file}");
    }

    static IEnumerable<string> Describe()
    {
        var player = SaveData.AppData;
        return [$"legacy user: {player.IsLegacyUser}", $"automatic login: {player.AutoLogin}", "", .. GameLog.LastLines];
    }
}

/// <summary>Opens the folder with the player's save files in the file manager.</summary>
public sealed class OpenDataFolder : DebugButton
{
    protected override void OnClicked() => PathUtility.TryOpenInExplorer(StandardPaths.SaveDataDirectory);
}
