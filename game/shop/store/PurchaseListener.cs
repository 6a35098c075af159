namespace Game;

/// <summary>Handles purchases of the products for which <see cref="IsListeningToId"/> returns true.</summary>
public abstract class APurchaseListener : Component
{
    public abstract bool IsListeningToId(string productID);

    public virtual void OnPurchaseInitiated(string productID) { }

    /// <returns>Whether the purchase is still pending. False if the player has received the reward for it.</returns>
    public abstract bool ProcessPurchase(string productID);

    public virtual void OnPurchaseFailed(string productID, PurchaseFailureReason reason) { }
}

public sealed record RewardForPurchase(string ProductID, APurchaseRewardResolver RewardResolver);

/// <summary>Rewards purchases with the help of a table that contains an <see cref="APurchaseRewardResolver"/> for each product.</summary>
public class PurchaseListener : APurchaseListener
{
    /// <summary>Raised when the player has received the reward for a product.</summary>
    public event Action<string, RewardForPurchase>? OnProductClaimedEvent;

    public required IReadOnlyList<RewardForPurchase> PurchaseDefinitions { get; init; }

    public override bool IsListeningToId(string productID) => Find(productID) != null;

    public override void OnPurchaseInitiated(string productID) => Find(productID)?.RewardResolver.OnPurchaseInitiated(productID);

    public override bool ProcessPurchase(string productID)
    {
        if (Find(productID) is not { } definition || !definition.RewardResolver.OnPurchaseComplete(productID)) return true;
        ProductClaimed(productID, definition);
        return false;
    }

    public override void OnPurchaseFailed(string productID, PurchaseFailureReason reason) =>
        Find(productID)?.RewardResolver.OnPurchaseFailed(productID);

    protected virtual void ProductClaimed(string productID, RewardForPurchase definition) => OnProductClaimedEvent?.Invoke(productID, definition);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        OnProductClaimedEvent = null;
    }

    RewardForPurchase? Find(string productID) => PurchaseDefinitions.FirstOrDefault(definition => definition.ProductID == productID);
}

/// <summary>Gives the player the reward for a product that was bought.</summary>
public abstract class APurchaseRewardResolver : DataAsset
{
    public virtual void OnPurchaseInitiated(string productID) { }

    /// <returns>Whether the player has received the reward for the product.</returns>
    public virtual bool OnPurchaseComplete(string productID) => false;

    public virtual void OnPurchaseFailed(string productID) { }
}

/// <summary>A purchase resolver that contains no reward itself. Subclasses look up the reward by the ID of the purchased product.</summary>
public abstract class RewardlessPurchaseResolver : APurchaseRewardResolver
{
    public sealed override bool OnPurchaseComplete(string productID) => ApplyReward(productID);

    protected abstract bool ApplyReward(string productID);
}
