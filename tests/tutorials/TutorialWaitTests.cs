using Content.Windows;
using Framework.View;
using Framework.View.Windows;
using Game.Model.Root;
using Game.Tutorials.Engine;

namespace Tests;

/// <summary>A step is told once of what it waits for, however early that comes.</summary>
public class TutorialWaitTests : TutorialTest
{
    [Theory]
    [InlineData(WindowEventType.Opening, "wait open! opened close closed")]
    [InlineData(WindowEventType.Opening, "open wait! opened")]
    [InlineData(WindowEventType.Open, "wait other open opened! close closed")]
    [InlineData(WindowEventType.Open, "open wait opened!")]
    [InlineData(WindowEventType.Open, "open opened wait! close closed")]
    [InlineData(WindowEventType.Open, "wait cancel open opened")]
    [InlineData(WindowEventType.Closing, "open opened wait close! closed")]
    [InlineData(WindowEventType.Closing, "open opened close closed wait!")]
    [InlineData(WindowEventType.Closed, "open opened wait close closed!")]
    [InlineData(WindowEventType.AllClosed, "other open opened wait close closed")]
    [InlineData(WindowEventType.AllClosed, "open opened wait close closed! open")]
    public void A_window_is_waited_for(WindowEventType awaited, string told)
    {
        Start();
        var windows = UnitorGame.WindowMgr!;
        var (definition, other) = (ClaimCurrencyWindow.Definition.Value, ShopWindow.Definition.Value);
        var wait = new WaitUntilWindow { WindowDefinition = definition, AwaitingEvent = awaited };
        var heard = told.Split(' ').Select(word => word.TrimEnd('!')).Select(word =>
        {
            int calls = Log.Count;
            switch (word)
            {
                case "wait": wait.RegisterCallback(() => Log.Add("told")); break;
                case "cancel": wait.Cancel(); break;
                case "open": windows.OpenWindowOnRoot(definition); break;
                case "other": windows.OpenWindowOnRoot(other); Advance(1); break;
                case "close": windows.CloseWindow(definition); break;
                case "opened" or "closed": Advance(1); break;
            }
            return word + new string('!', Log.Count - calls);
        });
        Assert.Equal(told, string.Join(' ', heard));
    }

    [Fact]
    public void A_view_is_waited_for_until_it_is_shown_again()
    {
        var view = new ViewIdentifier();
        var wait = new TutorialWaitUntilShow { ViewIdentifier = view };
        view.ShowSignal.Dispatch();
        wait.RegisterCallback(() => Log.Add("told"));
        Assert.Empty(Log);
        view.ShowSignal.Dispatch();
        view.ShowSignal.Dispatch();
        Assert.Equal("told", Take());
        wait.RegisterCallback(() => Log.Add("told"));
        wait.Cancel();
        view.ShowSignal.Dispatch();
        Assert.Empty(Log);
    }
}
