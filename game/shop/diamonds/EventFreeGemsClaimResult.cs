/*
 * Reports claimed free diamonds, or a cancelled offer with 0 gems and null AdWatched.
 */
namespace Game;

public sealed record EventFreeGemsClaimResult(double Gems, bool? AdWatched, bool IsCancel) : IEvent;
