namespace Game.Earning.Hands;

/// <summary>While it is enabled its hand taps the target over and over.</summary>
public sealed class HelpHandPlayTapAnim : Component
{
    public HelpHandController? HandController { private get; init; }
    public required SceneObject TapTarget { private get; init; }

    protected override void OnEnabled()
    {
        if (HandController != null) HandController.ShowTapGuide(TapTarget, AHandController.GetTapPosition(TapTarget));
    }
}
