namespace Game;

public sealed record EventUnitBoughtForDiamonds(double GemsSpent, int UnitLevel) : IEvent;
