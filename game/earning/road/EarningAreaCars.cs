namespace Game.Earning.Road;

public sealed class EarningAreaCars : AEarningArea;
