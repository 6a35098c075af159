using Content;
using Engine;

const int NotUnderstood = 2, AlreadyOpen = 4;

if (StartArguments.Read(args) is not { } start)
{
    Console.Error.WriteLine(StartArguments.Help);
    return NotUnderstood;
}
Reminder? clicked = null;
if (start.Reminder is { } number && (clicked = Reminders.Tell(number)) == null) return 0;
using var claim = new DataFolderClaim();
if (claim.IsTaken)
{
    Console.Error.WriteLine("The game is open already.");
    return AlreadyOpen;
}
// First, so that pictures and sounds are read while the window opens.
var run = new Run(new RunOptions { IsPlayed = true, HasTools = start.HasTools, Reminder = clicked, Content = [GameStart.Assembly] });
GameStart.Begin();
using var window = new GameWindow(start.Width, start.Height)
{
    PictureFile = start.PictureFile,
    Icon = Picture.Load(Path.Combine(AppContext.BaseDirectory, "icon.png")),
};
window.Play(run);
return 0;
