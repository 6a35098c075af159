using Game.Model.Modes;

namespace Game.Earning.Hands;

/// <summary>Plays the board for the player while its time runs.</summary>
public sealed class AutoHandManager : AGameModeBehaviour
{
    protected override void ResetState() { }
}
