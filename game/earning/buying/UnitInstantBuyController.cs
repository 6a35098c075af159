using Game.Model.Modes;

namespace Game.Earning.Buying;

/// <summary>The button that buys the next unit.</summary>
public sealed class UnitInstantBuyController : AGameModeBehaviour
{
    protected override void ResetState() { }
}
