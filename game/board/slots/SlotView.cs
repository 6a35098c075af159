namespace Game;

/// <summary>The appearance of a slot in one landscape, including its highlights.</summary>
public sealed class SlotView : AViewBehaviour
{
    public required CanvasGroup CompatibilityHighlight { get; init; }
    public required SceneObject HoverHighlight { get; init; }
}
