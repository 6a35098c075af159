namespace Game;

/// <summary>While it is enabled its hand taps the target over and over.</summary>
public sealed class HelpHandPlayTapAnim : Component
{
    public HelpHandController? HandController { get; init; }
    public required SceneObject TapTarget { get; init; }

    protected override void OnEnabled()
    {
        if (HandController != null) HandController.ShowTapGuide(TapTarget, AHandController.GetTapPosition(TapTarget));
    }
}
