namespace Game;

/// <summary>A click that the player has made on a lesson, handed on to what it was meant for.</summary>
public sealed class TutorialPointerEventData : PointerEvent
{
    /// <summary>In the middle of exactly that object.</summary>
    public static void Click(SceneObject target)
    {
        var middle = target.GetScreenRect().Centre;
        foreach (var kind in (ReadOnlySpan<PointerEventKind>)[PointerEventKind.Down, PointerEventKind.Up, PointerEventKind.Click])
        {
            var e = new TutorialPointerEventData { Position = middle, PressPosition = middle, Hovered = [target] };
            Pointer.Send(target, e, kind);
        }
    }
}
