/*
 * Supplies zoo animals' slot views through the inherited template choice, without prerendering.
 */
namespace Game;

public sealed class ZooGameModeSkin : ACreaturesGameModeSkin<ZooUnitSkinDefinition>
{
    public override bool IsRequiresPrerendering => false;
}
