namespace Game;

/// <summary>Triggered when the player has bought the removal of adverts.</summary>
public sealed record EventAdsRemoved : IEvent;
