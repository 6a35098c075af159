namespace Framework;

/// <summary>A queue of actions, with named tracks that run in parallel to it.</summary>
public interface ISequenceContainer
{
    /// <summary>Adds an action at the end of a queue.</summary>
    /// <param name="action">The action to add.</param>
    /// <param name="track">The name of the track, or null for the container's own queue. "a.b" is the track b within the track a.</param>
    void Append(ASequenceAction action, string? track = null);

    /// <summary>Adds an action at the beginning of a queue.</summary>
    /// <param name="action">The action to add.</param>
    /// <param name="track">The name of the track, as in <see cref="Append"/>.</param>
    /// <param name="afterPlayingAction">Whether to let an action that is already playing end first. Otherwise, that action continues after
    /// the new one.</param>
    void Prepend(ASequenceAction action, string? track = null, bool afterPlayingAction = true);

    /// <summary>Returns a track of this container, or null if no action is queued on it.</summary>
    Sequence? GetTrackSequence(string name);

    /// <summary>Returns the first action with this id, in the container's own queue or on one of its tracks.</summary>
    /// <param name="id">The id to look for.</param>
    /// <param name="recursive">Whether to search sequences that are queued as actions, too.</param>
    ASequenceAction? GetSequenceAction(int id, bool recursive = false);

    /// <inheritdoc cref="GetSequenceAction(int, bool)"/>
    ASequenceAction? GetSequenceAction(string id, bool recursive = false);

    /// <inheritdoc cref="GetSequenceAction(int, bool)"/>
    ASequenceAction? GetSequenceAction(object id, bool recursive = false);
}
