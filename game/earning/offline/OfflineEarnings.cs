using Game.Model.Modes;

namespace Game.Earning.Offline;

/// <summary>Pays what units earned while the player was away.</summary>
public sealed class OfflineEarnings : AGameModeBehaviour
{
    protected override void ResetState() { }
}
