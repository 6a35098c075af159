namespace Game;

/// <summary>What a place looks like in one landscape, its lights included.</summary>
public sealed class SlotView : AViewBehaviour
{
    public required CanvasGroup CompatibilityHighlight { get; init; }
    public required SceneObject HoverHighlight { get; init; }
}
