using Content.Looks;
using Engine;
using Game.Model.Wallet;
using Game.Shop.Store;

namespace Content.Store;

/// <summary>All that is sold for money stands here once.</summary>
public static class Products
{
    /// <param name="ID">By which every store knows it.</param>
    public sealed record Bundle(string ID, string Title, decimal Price, int Diamonds, Sprite Picture);

    public static readonly Bundle
        Few = new("diamonds_50", "store.few", 1.99m, 50, Sprites.DiamondsFew),
        Bag = new("diamonds_300", "store.bag", 9.99m, 300, Sprites.DiamondBag),
        Chest = new("diamonds_1000", "store.chest", 24.99m, 1000, Sprites.DiamondChest);

    static IReadOnlyList<Bundle> Bundles => [Few, Bag, Chest];

    public static readonly Asset<ShopBundleDefinitions> BundleContents = new(() => new()
    {
        ShopDefinitions = [.. Bundles.Select(bundle => new ShopData(bundle.ID, ShopID.RM, (int)(bundle.Price * 100), ShopID.DM, bundle.Diamonds))],
    });

    static readonly Asset<AutoCurrencySingleReward> Currency = new(() => new());

    public static IReadOnlyList<CatalogueEntry> Catalogue =>
        [.. Bundles.Select(bundle => new CatalogueEntry(bundle.ID, bundle.Title, bundle.Price, bundle.Picture))];

    public static IReadOnlyList<RewardForPurchase> Rewards => [.. Bundles.Select(bundle => new RewardForPurchase(bundle.ID, Currency))];
}
