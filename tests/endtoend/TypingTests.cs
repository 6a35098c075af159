using System.Collections;
using System.Diagnostics;

namespace Tests;

/// <summary>Tests typing into the game's window.</summary>
[Collection(OnScreen.Name), Trait("Needs", "screen")]
public class TypingTests : GameTest
{
    /// <summary>Lets another program type three keys between two frames, and records what the game notices.</summary>
    sealed class Typist : Component
    {
        const int Frames = 20;

        /// <summary>The typed characters, with "-" for Backspace.</summary>
        public string Typed { get; private set; } = "";

        protected internal override void OnStarted() => StartRoutine(Type());

        protected internal override void OnFrame()
        {
            if (Keys.IsTyped(Key.Backspace)) Typed += '-';
            Typed += string.Concat(Keys.Text);
        }

        IEnumerator Type()
        {
            yield return null; // the window is only visible after the first frame
            string[] type = ["windowfocus", "--sync", "key", "BackSpace", "BackSpace", "a"];
            Process.Start("xdotool", ["search", "--sync", "--onlyvisible", "--name", $"^{Device.ProductName}$", .. type]).WaitForExit();
            for (int i = 0; i < Frames; i++) yield return null;
            Run.Quit();
        }
    }

    /// <summary>Programs for typing Vietnamese replace the last letters in this way when the player adds an accent.</summary>
    [Fact]
    public void Each_press_of_Backspace_counts_even_if_several_come_between_two_frames()
    {
        OnScreen.Require();
        Installed.Require("xdotool");
        var typist = new Typist();
        Scenes.Active.Add(new SceneObject("screen", Rect.Fill()) { new Canvas(), typist });
        using (var window = new GameWindow(90, 160)) window.Play(Run);
        Assert.Equal("--a", typist.Typed);
    }
}
