using Game.Model.Modes;

namespace Game.Board.Items;

/// <summary>Puts things on places and takes them away.</summary>
public sealed class SlotContentManager : AGameModeBehaviour
{
    protected override void ResetState() { }
}
