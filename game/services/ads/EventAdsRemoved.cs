namespace Game;

/// <summary>The player has bought adverts away.</summary>
public sealed record EventAdsRemoved : IEvent;
