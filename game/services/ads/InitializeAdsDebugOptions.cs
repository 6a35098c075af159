namespace Game;

/// <summary>An empty component that is reserved for debug options of the adverts.</summary>
public sealed class InitializeAdsDebugOptions : Component;
