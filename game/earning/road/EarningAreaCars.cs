namespace Game.Earning.Road;

/// <summary>Cars begin opposite the finish line.</summary>
public sealed class EarningAreaCars : AEarningArea;
