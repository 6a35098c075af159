using Framework.Persistence.Saving;

namespace Game.Model.Saves;

/// <summary>When the player left a mode.</summary>
public sealed class OfflineEarningsSO : AJsonSaveObjectDirty
{
    public override void WriteDefaults() { }
}
