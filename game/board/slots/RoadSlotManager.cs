using Game.Model.Modes;

namespace Game.Board.Slots;

/// <summary>The sign that tells how many units the road can take.</summary>
public sealed class RoadSlotManager : AGameModeBehaviour
{
    protected override void ResetState() { }
}
