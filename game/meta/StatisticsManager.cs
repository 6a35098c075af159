using Game.Model.Modes;

namespace Game.Meta;

/// <summary>Counts what the player does.</summary>
public sealed class StatisticsManager : AGameModeBehaviour
{
    protected override void ResetState() { }
}
