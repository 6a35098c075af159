using Game.Model.Modes;

namespace Game.Board.Items;

/// <summary>Buys and grants units.</summary>
public sealed class UnitStore : AGameModeBehaviour
{
    protected override void ResetState() { }
}
