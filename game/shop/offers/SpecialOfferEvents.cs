namespace Game;

/// <summary>What led the player to a special offer.</summary>
public enum SpecialOfferSource { Undefined, PopUp, IconOnRight, InSlot, IAPShop }

public sealed record EventSpecialOfferResult(
    int OfferNumber, double? GemsGained, IReadOnlyDictionary<string, double> Rewards, bool? IsCancel, SpecialOfferSource Source) : IEvent;
