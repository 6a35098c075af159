using Game.Model.Modes;

namespace Game.Board.Hand;

/// <summary>Decides what a drop does: merge, swap, send out, sell.</summary>
public sealed class SlotInteractionManager : AGameModeBehaviour
{
    protected override void ResetState() { }

    /// <summary>False while there is nothing to merge.</summary>
    public bool TryProcessTapToMerge() => false;
}
