using Game.Model.Modes;

namespace Game.Board.Slots;

/// <summary>The places of the board.</summary>
public sealed class SlotManager : AGameModeBehaviour
{
    protected override void ResetState() { }
}
