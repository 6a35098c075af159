namespace Framework;

/// <summary>Stands beside a button that is all the screen waits for. Escape, Enter and Space press it as well.</summary>
public sealed class DefaultButton : Component
{
    /// <summary>The player has pressed one of these keys.</summary>
    public static bool IsKeyPressed => Keys.WentDown(Key.Enter) || Keys.WentDown(Key.Space) || Keys.WentUp(Key.Escape);

    /// <summary>Only what a click would reach.</summary>
    /// <returns>False if nothing waits.</returns>
    public static bool PressWaiting()
    {
        foreach (var waiting in SceneObject.FindAll<DefaultButton>())
        {
            if (waiting.Get<Button>() is not { CanBePressed: true } button || !Pointer.Reaches(button.Object, button.Object.GetScreenRect().Centre)) continue;
            button.Press();
            return true;
        }
        return false;
    }
}
