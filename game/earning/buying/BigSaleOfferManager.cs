using Game.Model.Modes;

namespace Game.Earning.Buying;

/// <summary>Now and then turns a purchase into an offer of several units.</summary>
public sealed class BigSaleOfferManager : GameModeService<BigSaleOfferManager>
{
    public bool IsEnabled => false;

    /// <returns>Whether the sale has taken the purchase over.</returns>
    public bool TryTriggerBigSale(int unitLevel) => false;
}
