namespace Game;

public sealed class ZooGameModeSkin : ACreaturesGameModeSkin<ZooUnitSkinDefinition>;
