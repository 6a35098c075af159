namespace Game;

/// <summary>Where the player met a special offer.</summary>
public enum SpecialOfferSource { Undefined, PopUp, IconOnRight, InSlot, IAPShop }

public sealed record EventSpecialOfferResult(
    int OfferNumber, double? GemsGained, IReadOnlyDictionary<string, double> Rewards, bool? IsCancel, SpecialOfferSource Source) : IEvent;
