namespace Game;

public sealed record OfferConsumedArgs(string OfferID);

/// <summary>Tells of offers that the player has taken.</summary>
public interface IOfferConsumer
{
    event Action<OfferConsumedArgs> OnOfferConsumedEvent;
}
