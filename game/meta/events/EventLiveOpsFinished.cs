/*
 * Carries the results of one finished event as an immutable record, compared by value.
 */
namespace Game;

public sealed record EventLiveOpsFinished(string GameModeName, int UnitLevelReached, double GemsGained, bool CrossPromoClicked) : IEvent;
