/*
 * Reports the outcome of a code box; GemsOffered is 0 for rewards other than diamonds.
 */
namespace Game;

public sealed record EventCodeBoxResult(bool? AdWatched, bool? IsCancel, double GemsOffered) : IEvent;
