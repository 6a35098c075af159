using Content;
using Engine;

using var window = new GameWindow("Unitor");
var run = new Run(new RunOptions { IsPlayed = true, Content = [GameStart.Assembly] });
GameStart.Begin();
window.Play(run);
