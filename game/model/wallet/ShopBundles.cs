using Newtonsoft.Json;

namespace Game;

/// <summary>What a shop bundle costs or contains: real money, diamonds or coins.</summary>
public enum ShopID { RM, DM, CN }

/// <param name="ShopPrice">The price, in cents if it is real money.</param>
public sealed record ShopData(
    [property: JsonProperty("shop_id")] string Id,
    [property: JsonProperty("shop_price_id")] ShopID ShopPriceID,
    [property: JsonProperty("shop_price")] SInt ShopPrice,
    [property: JsonProperty("shop_content_id")] ShopID ShopContentID,
    [property: JsonProperty("shop_content")] SInt ShopContent);

/// <summary>The amounts of diamonds or coins that the shop sells, and their prices.</summary>
public sealed class ShopBundleDefinitions : DataAsset
{
    public required IReadOnlyList<ShopData> ShopDefinitions { get; init; }

    public ShopData? GetShopBundleDefinition(string id) => ShopDefinitions.FirstOrDefault(bundle => bundle.Id == id);
}

/// <param name="Price">The price of the bundle. For real money, its currency is Undefined.</param>
public sealed record BundleInfo(CurrencyAmount Price, CurrencyAmount Content);
