namespace Game;

/// <summary>The gem of one level.</summary>
public sealed class GemSkinDefinition : AUnitSkinDefinition
{
    public required Template<GemView> Template { get; init; }

    /// <summary>Of its light, in its place and in the window that presents it.</summary>
    public required Color PrimaryColor { get; init; }

    protected override TopPicture Top => TopPicture.Shared;
}
