namespace Game;

/// <summary>A look with tanks. Each has a finished picture, too.</summary>
public sealed class TanksGameModeSkin : BaseGameModeSkin<TankSkinDefinition>
{
    protected override Template? GetViewInSlot(TankSkinDefinition? unit) => unit?.ChassisTemplate;
}
