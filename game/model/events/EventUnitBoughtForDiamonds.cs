/*
 * Reports a unit purchase with the gems spent and the unit's level.
 */
namespace Game.Model.Events;

public sealed record EventUnitBoughtForDiamonds(double GemsSpent, int UnitLevel) : IEvent;
