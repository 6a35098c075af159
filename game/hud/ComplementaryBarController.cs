namespace Game;

/// <summary>Where nothing can be bought, the player sees how far he is, in the place of his money.</summary>
public sealed class ComplementaryBarController : Component
{
    public required SceneObject CurrencyItem { get; init; }
    public required SceneObject PlayerProfile { get; init; }

    protected override void OnStarted() => (CurrencyItem.Active, PlayerProfile.Active) = (false, true);
}
