namespace Game;

/// <summary>The place for debug options of the adverts. There are none yet, so the component is empty.</summary>
public sealed class InitializeAdsDebugOptions : Component;
