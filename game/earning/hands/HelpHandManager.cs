using Game.Model.Modes;

namespace Game.Earning.Hands;

/// <summary>A hand that shows the next move to a player who hesitates.</summary>
public sealed class HelpHandManager : AGameModeBehaviour
{
    protected override void ResetState() { }
}
