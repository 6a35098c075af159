// exit codes
const int InvalidArguments = 2, AlreadyOpen = 4;

ParentConsole.Join();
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
if (start.Reminder is { } id && (clicked = Reminders.ShowScheduled(id)) == null) return 0;
using var dataFolder = new DataFolderLock();
if (dataFolder.IsTaken)
{
    Console.Error.WriteLine("The game is open already.");
    return AlreadyOpen;
}
var run = new Run(new RunOptions { IsInteractive = true, HasTools = start.HasTools, Reminder = clicked, Content = [GameStart.Assembly] });
var loading = GameStart.BeginInBackground();
using var window = new GameWindow(start.Width, start.Height) { PictureFile = start.PictureFile };
string icon = PathUtility.GetAbsolutePath("icon.png");
if (File.Exists(icon)) window.Icon = Bitmap.Load(icon);
loading.Wait();
window.Play(run);
return 0;
