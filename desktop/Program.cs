const int NotUnderstood = 2, AlreadyOpen = 4;

ParentConsole.Join();
if (args.Contains("--help"))
{
    Console.WriteLine(StartArguments.Help);
    return 0;
}
if (StartArguments.Read(args) is not { } start)
{
    Console.Error.WriteLine(StartArguments.Help);
    return NotUnderstood;
}
Reminder? clicked = null;
if (start.Reminder is { } number && (clicked = Reminders.ShowScheduled(number)) == null) return 0;
using var claim = new DataFolderLock();
if (claim.IsTaken)
{
    Console.Error.WriteLine("The game is open already.");
    return AlreadyOpen;
}
var run = new Run(new RunOptions { IsInteractive = true, HasTools = start.HasTools, Reminder = clicked, Content = [GameStart.Assembly] });
var beginning = GameStart.BeginInBackground();
using var window = new GameWindow(start.Width, start.Height) { PictureFile = start.PictureFile };
string icon = PathUtility.GetAbsolutePath("icon.png");
if (File.Exists(icon)) window.Icon = Bitmap.Load(icon);
beginning.Wait();
window.Play(run);
return 0;
