using System.Collections;
using System.Globalization;

namespace Game;

/// <summary>The game stands still for a while, so that the watchdog has something to report.</summary>
public sealed class DebugStallButton : DebugButton
{
    protected override void OnClicked() => PreemptHangs.OnTestButtonClicked();
}

/// <summary>The game ends on the spot.</summary>
public sealed class DebugCrashButton : DebugButton
{
    protected override void OnClicked() => Device.Crash();
}

/// <summary>Keeps what the player sees and what the game has said, side by side in the folder "reports".</summary>
public sealed class BugReportButton : DebugButton
{
    /// <summary>Off for a report in words alone.</summary>
    public bool TakeScreenshot { get; init; } = true;

    /// <summary>Stands before the time in the names of its files.</summary>
    public string GamePrefix { get; init; } = "";

    static string Folder => Path.Combine(StandardPaths.SaveDataDirectory, "reports");

    protected override void OnClicked()
    {
        var windows = UnitorGame.WindowMgr!;
        windows.CloseWindowImmediately(windows.GetParentWindowDetail(Object)); // it lies over what is to be reported
        AGame.Instance!.StartRoutine(Write());
    }

    IEnumerator Write()
    {
        yield return null; // the game comes into sight again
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

/// <summary>Shows the player's files.</summary>
public sealed class OpenDataFolder : DebugButton
{
    protected override void OnClicked() => PathUtility.TryOpenInExplorer(StandardPaths.SaveDataDirectory);
}
