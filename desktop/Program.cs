// exit codes
const int InvalidArguments = 2, AlreadyOpen = 4, OpenOnOtherComputer = 5;

ParentConsole.Join();
// This has to come before StartArguments.Read, which does not know "--help" and would return null,
// so that the exit code would be 2.
if (args.Contains("--help"))
{
    Console.WriteLine(StartArguments.Help);
    return 0;
}
if (StartArguments.Read(args) is not { } start)
{
    Console.Error.WriteLine(StartArguments.Help);
    return InvalidArguments;
}
Reminder? clicked = null;
// This runs before the data folder is locked, so a reminder that waits for a click does not keep
// the game from being opened.
if (start.Reminder is { } id && (clicked = Reminders.ShowScheduled(id)) == null) return 0;
using var dataFolder = new DataFolderLock();
if (dataFolder.IsTaken)
{
    ParentConsole.WriteError("The game is open already.");
    return AlreadyOpen;
}
var run = new Run(new RunOptions { IsInteractive = true, HasTools = start.HasTools, Reminder = clicked, Content = [GameStart.Assembly] });
// Loading runs while the window opens, and is awaited before Play.
var loading = GameStart.BeginInBackground();
string? otherComputer;
using (var window = new GameWindow(start.Width, start.Height) { PictureFile = start.PictureFile })
{
    string icon = PathUtility.GetAbsolutePath("icon.png");
    if (File.Exists(icon) && !OperatingSystem.IsMacOS()) window.Icon = Bitmap.Load(icon); // windows have no icon on macOS
    loading.Wait();
    otherComputer = window.Play(run);
}
if (otherComputer == null) return 0;
// The using declaration disposes the lock again at the end, so Dispose has to allow a second call.
dataFolder.Dispose(); // the player may start the game again while the message is open
FatalErrorBox.Show($"The game has ended here because you started it on another computer: {otherComputer}. Your progress continues there.");
return OpenOnOtherComputer;
