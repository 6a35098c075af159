using Framework.Persistence.Saving;

namespace Game.Model.Economics;

/// <summary>How far the player has come in the economy of one mode.</summary>
public sealed class EconomyStateSO : AJsonSaveObjectDirty
{
    public override void WriteDefaults() { }
}
