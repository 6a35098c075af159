namespace Game;

/// <summary>The appearance of a slot on one of the game's backgrounds, including its highlights.</summary>
public sealed class SlotView : AViewBehaviour
{
    public required CanvasGroup CompatibilityHighlight { get; init; }
    public required SceneObject HoverHighlight { get; init; }
}
