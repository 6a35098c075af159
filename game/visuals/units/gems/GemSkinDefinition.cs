namespace Game;

public sealed class GemSkinDefinition : AUnitSkinDefinition
{
    public required Template<GemView> Template { get; init; }

    /// <summary>The colour of the light around the gem, for example in the window that presents a new gem.</summary>
    public required Color PrimaryColor { get; init; }

    protected override TopPicture Top => TopPicture.Shared;
}
