namespace Content;

/// <summary>All products of the store, with their prices in dollars. In a <see cref="ToyStore"/>, the player pays with toy money.</summary>
public static class Products
{
    /// <param name="ID">The id by which the store knows the product.</param>
    public sealed record Bundle(string ID, string Title, decimal Price, int Diamonds, Sprite Picture);

    public static readonly Bundle
        Few = new("diamonds_50", "store.few", 1.99m, 50, Sprites.DiamondsFew),
        Bag = new("diamonds_300", "store.bag", 9.99m, 300, Sprites.DiamondBag),
        Chest = new("diamonds_1000", "store.chest", 24.99m, 1000, Sprites.DiamondChest);

    static readonly Asset<AutoCurrencySingleReward> Diamonds = new(() => new());
    static readonly Asset<AutoSpecialOfferPurchaseReward> Unpacking = new(() => new());

    static IReadOnlyList<Bundle> Bundles => [Few, Bag, Chest];

    /// <summary>
    /// The special offers. An offer can appear only after the player has bought the one before it. Never remove an offer that was sold,
    /// because a purchase may still have to be delivered. To stop selling the last offer, let it require a unit that no player reaches.
    /// </summary>
    static IReadOnlyList<(SpecialOfferRewardPack Pack, string Title, decimal Price)> Offers =>
    [
        (new() { ID = "offer_1" }, "store.starter", 4.99m),
        (new()
        {
            ID = "offer_2", ShowAfterUnitLvlUnlocked = 12, PercentDiscount = 60, Diamonds = 250, NumGoldenBoxes = 12, HasAdAway = false,
        }, "store.driver", 9.99m),
        (new()
        {
            ID = "offer_3", ShowAfterUnitLvlUnlocked = 18, PercentDiscount = 60, Diamonds = 600, NumGoldenBoxes = 20, HasAdAway = false,
        }, "store.champion", 19.99m),
    ];

    public static SpecialOffersConfig SpecialOffers =>
        new() { SharedParameters = new() { MinDelayHours = 20 }, SpecialOffers = [.. Offers.Select(offer => offer.Pack)] };

    public static readonly Asset<ShopBundleDefinitions> BundleContents = new(() => new()
    {
        ShopDefinitions = [.. Bundles.Select(bundle => new ShopData(bundle.ID, ShopID.RM, (int)(bundle.Price * 100), ShopID.DM, bundle.Diamonds))],
    });

    public static IReadOnlyList<CatalogueEntry> Catalogue =>
    [
        .. Bundles.Select(bundle => new CatalogueEntry(bundle.ID, bundle.Title, bundle.Price, bundle.Picture)),
        .. Offers.Select(offer => new CatalogueEntry(offer.Pack.ID, offer.Title, offer.Price, Sprites.Discount)),
    ];

    public static IReadOnlyList<RewardForPurchase> Rewards =>
    [
        .. Bundles.Select(bundle => new RewardForPurchase(bundle.ID, Diamonds)),
        .. Offers.Select(offer => new RewardForPurchase(offer.Pack.ID, Unpacking)),
    ];
}
