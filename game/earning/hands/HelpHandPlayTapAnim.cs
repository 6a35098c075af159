namespace Game;

/// <summary>Shows an animated hand that taps the target again and again. Begins when the component is enabled.</summary>
public sealed class HelpHandPlayTapAnim : Component
{
    public HelpHandController? HandController { get; init; }
    public required SceneObject TapTarget { get; init; }

    protected override void OnEnabled()
    {
        if (HandController != null) HandController.ShowTapGuide(TapTarget, AHandController.GetTapPosition(TapTarget));
    }
}
