namespace Game;

/// <summary>What a bundle costs and what it brings: real money, diamonds or coins.</summary>
public enum ShopID { RM, DM, CN }

/// <param name="ShopPrice">In cents for real money.</param>
public sealed record ShopData(string Id, ShopID ShopPriceID, SInt ShopPrice, ShopID ShopContentID, SInt ShopContent);

/// <summary>The bundles that the shop sells.</summary>
public sealed class ShopBundleDefinitions : DataAsset
{
    public required IReadOnlyList<ShopData> ShopDefinitions { get; init; }

    public ShopData? GetShopBundleDefinition(string id) => ShopDefinitions.FirstOrDefault(bundle => bundle.Id == id);
}

/// <param name="Price">Of the currency Undefined for real money.</param>
public sealed record BundleInfo(CurrencyAmount Price, CurrencyAmount Content);
