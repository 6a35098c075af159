namespace Game.Windows.Hud;

/// <summary>Where nothing can be bought, the player sees how far he is, in the place of his money.</summary>
public sealed class ComplementaryBarController : Component
{
    public required SceneObject CurrencyItem { private get; init; }
    public required SceneObject PlayerProfile { private get; init; }

    protected override void OnStarted() => (CurrencyItem.Active, PlayerProfile.Active) = (false, true);
}
