namespace Framework;

/// <summary>A queue of actions, with named tracks that run in parallel to it.</summary>
public interface ISequenceContainer
{
    /// <summary>Adds an action at the end of the container's own queue, or of the queue that <paramref name="track"/> names.</summary>
    /// <param name="track">The name of the parallel queue to use, if any. "a.b" is the queue b within the queue a.</param>
    void Append(ASequenceAction action, string? track = null);

    /// <summary>Adds an action at the beginning of a queue.</summary>
    /// <param name="track">The name of the parallel queue to use, as in <see cref="Append"/>; null for the container's own queue.</param>
    /// <param name="afterPlayingAction">Whether an action that is already playing ends first. If not, it is interrupted until the new
    /// action has ended, but its tween runs on.</param>
    void Prepend(ASequenceAction action, string? track = null, bool afterPlayingAction = true);

    /// <summary>
    /// Returns the track with this name, which is a queue that runs in parallel to the container's own. Null if no action is queued on it.
    /// </summary>
    Sequence? GetTrackSequence(string name);

    /// <summary>
    /// Returns the first action with this id. Searches the container's own queue and all queues that run in parallel to it.
    /// </summary>
    /// <param name="recursive">Whether to search sequences that are queued as actions, too.</param>
    ASequenceAction? GetSequenceAction(int id, bool recursive = false);

    /// <inheritdoc cref="GetSequenceAction(int, bool)"/>
    ASequenceAction? GetSequenceAction(string id, bool recursive = false);

    /// <inheritdoc cref="GetSequenceAction(int, bool)"/>
    ASequenceAction? GetSequenceAction(object id, bool recursive = false);
}
