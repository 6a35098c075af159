namespace Framework;

/// <summary>
/// Makes Escape, Enter and Space press the button on the same object. Used for buttons that are the only way to continue.
/// </summary>
public sealed class DefaultButton : Component
{
    /// <summary>Whether the player has pressed Enter or Space, or released Escape, in this frame.</summary>
    public static bool IsKeyPressed => Keys.WentDown(Key.Enter) || Keys.WentDown(Key.Space) || Keys.WentUp(Key.Escape);

    /// <summary>Presses a <see cref="DefaultButton"/> that the player could also click at this moment.</summary>
    /// <returns>False if there is no <see cref="DefaultButton"/> that the player could click.</returns>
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
