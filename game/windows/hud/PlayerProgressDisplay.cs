using Game.Model.Modes;

namespace Game.Windows.Hud;

/// <summary>Experience and level of the player.</summary>
public sealed class PlayerProgressDisplay : AGameModeBehaviour
{
    protected override void ResetState() { }
}
