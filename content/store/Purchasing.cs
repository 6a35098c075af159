namespace Content;

/// <summary>Connects a store with the products that the game sells, and with what the player gets for them.</summary>
public static class Purchasing
{
    public static SceneObject Build<T>(T store) where T : Component, IStore
    {
        var rewards = new PurchaseListener { PurchaseDefinitions = Products.Rewards };
        return new("Store")
        {
            store,
            rewards,
            new UnitorIAPManager
            {
                Store = store,
                Catalogue = Products.Catalogue,
                PurchaseListeners = [rewards],
                InitializeOnCreation = false,
                UnavailableTerms = new("store.closed", "store.closed.text", "store.closed"),
                MissingProductTerms = new("store.missing", "store.missing.text", "store.missing.price"),
            },
        };
    }
}
