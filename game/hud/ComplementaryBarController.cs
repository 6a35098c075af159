namespace Game;

/// <summary>Shows the player's level in place of the money, for game modes in which nothing can be bought.</summary>
public sealed class ComplementaryBarController : Component
{
    public required SceneObject CurrencyItem { get; init; }
    public required SceneObject PlayerProfile { get; init; }

    protected override void OnStarted() => (CurrencyItem.Active, PlayerProfile.Active) = (false, true);
}
