/*
 * Describes unit deals to event listeners; a free unit is reported even if its box still awaits a
 * slot.
 */
namespace Game;

public sealed record EventUnitBoughtForDiamonds(double GemsSpent, int UnitLevel) : IEvent;

public sealed record EventFreeUpgradeResult(bool? AdWatched, int? GemsSpent, int UnitLevel, bool IsCancel) : IEvent;

public sealed record EventFreeUnitForVideo(int UnitLevel) : IEvent;
