namespace Game;

public sealed record OfferConsumedArgs(string OfferID);

/// <summary>Reports each offer of the offer wall that the player opens.</summary>
public interface IOfferConsumer
{
    event Action<OfferConsumedArgs> OnOfferConsumedEvent;
}
