namespace Game;

public sealed record OfferConsumedArgs(string OfferID);

/// <summary>Raises an event for each offer that the player opens on the offer wall of the advert network.</summary>
public interface IOfferConsumer
{
    event Action<OfferConsumedArgs> OnOfferConsumedEvent;
}
