namespace Game;

/// <summary>A simulated pointer event that passes the player's click on to an object below the tutorial.</summary>
public sealed class TutorialPointerEventData : PointerEvent
{
    /// <summary>Simulates a click in the centre of an object. Only this object receives the events, not its parents.</summary>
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
