using Newtonsoft.Json;

namespace Game;

/// <summary>What a bundle costs and what it brings: real money, diamonds or coins.</summary>
public enum ShopID { RM, DM, CN }

/// <param name="ShopPrice">In cents for real money.</param>
public sealed record ShopData(
    [property: JsonProperty("shop_id")] string Id,
    [property: JsonProperty("shop_price_id")] ShopID ShopPriceID,
    [property: JsonProperty("shop_price")] SInt ShopPrice,
    [property: JsonProperty("shop_content_id")] ShopID ShopContentID,
    [property: JsonProperty("shop_content")] SInt ShopContent);

/// <summary>The bundles that the shop sells.</summary>
public sealed class ShopBundleDefinitions : DataAsset
{
    public required IReadOnlyList<ShopData> ShopDefinitions { get; init; }

    public ShopData? GetShopBundleDefinition(string id) => ShopDefinitions.FirstOrDefault(bundle => bundle.Id == id);
}

/// <param name="Price">Of the currency Undefined for real money.</param>
public sealed record BundleInfo(CurrencyAmount Price, CurrencyAmount Content);
