using Game.Model.Modes;

namespace Game.Earning.Road;

/// <summary>Where units earn money: the road of a mode.</summary>
public abstract class ABaseEarningArea : AGameModeBehaviour
{
    protected override void ResetState() { }
}
