using Framework.Persistence.Saving;

namespace Game.Model.Saves;

/// <summary>What the player has done in one mode.</summary>
public sealed class StatisticsSO : AJsonSaveObjectDirty
{
    public override void WriteDefaults() { }
}
