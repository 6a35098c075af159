/*
 * Picks the view from the tank's own ChassisTemplate; no unit gives null.
 */
namespace Game;

public sealed class TanksGameModeSkin : BaseGameModeSkin<TankSkinDefinition>
{
    protected override Template? GetViewInSlot(TankSkinDefinition? unit) => unit?.ChassisTemplate;
}
