using Game.Model.Modes;

namespace Game.Board.Boxes;

/// <summary>Brings boxes with units.</summary>
public sealed class UnitBoxManager : AGameModeBehaviour
{
    protected override void ResetState() { }
}
