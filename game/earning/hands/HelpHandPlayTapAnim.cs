namespace Game;

/// <summary>Lets a hand tap the target again and again, from when the component is enabled.</summary>
public sealed class HelpHandPlayTapAnim : Component
{
    public HelpHandController? HandController { get; init; }
    public required SceneObject TapTarget { get; init; }

    protected override void OnEnabled()
    {
        if (HandController != null) HandController.ShowTapGuide(TapTarget, AHandController.GetTapPosition(TapTarget));
    }
}
