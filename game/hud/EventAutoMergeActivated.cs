/*
 * Reports seconds already added to the automatic hand, free or for a video.
 */
namespace Game;

public sealed record EventAutoMergeActivated(bool AdWatched, float SecondsAdded) : IEvent;
