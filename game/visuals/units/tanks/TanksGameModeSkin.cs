namespace Game;

/// <summary>A game mode skin whose units are tanks. Each tank is assembled from parts, and also has a finished sprite.</summary>
public sealed class TanksGameModeSkin : BaseGameModeSkin<TankSkinDefinition>
{
    protected override Template? GetViewInSlot(TankSkinDefinition? unit) => unit?.ChassisTemplate;
}
