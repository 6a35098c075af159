using Framework.Persistence.Saving;

namespace Game.Model.Saves;

/// <summary>What stands on the board of one mode.</summary>
public sealed class SlotsSO : AJsonSaveObjectDirty
{
    public override void WriteDefaults() { }
}
