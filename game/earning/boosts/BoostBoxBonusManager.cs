using Game.Model.Modes;

namespace Game.Earning.Boosts;

/// <summary>Lets a boost box come to the board from time to time.</summary>
public sealed class BoostBoxBonusManager : AGameModeBehaviour
{
    protected override void ResetState() { }
}
