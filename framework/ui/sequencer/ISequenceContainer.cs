namespace Framework;

/// <summary>A queue of actions with tracks beside it.</summary>
public interface ISequenceContainer
{
    /// <param name="action">The last in the queue from now on.</param>
    /// <param name="track">None for the container's own queue; "a.b" is the track b of the track a.</param>
    void Append(ASequenceAction action, string? track = null);

    /// <param name="action">The first in the queue from now on.</param>
    /// <param name="track">As in <see cref="Append"/>.</param>
    /// <param name="afterPlayingAction">False puts it even before an action that plays already, which then has to wait.</param>
    void Prepend(ASequenceAction action, string? track = null, bool afterPlayingAction = true);

    /// <summary>One of its own tracks, if there is something on it.</summary>
    Sequence? GetTrackSequence(string name);

    /// <summary>The first action with that id on any track, in the order of the queues.</summary>
    /// <param name="id">Of the action's <see cref="ASequenceAction.ID"/>.</param>
    /// <param name="recursive">Also in sequences that stand in a queue.</param>
    ASequenceAction? GetSequenceAction(int id, bool recursive = false);

    /// <inheritdoc cref="GetSequenceAction(int, bool)"/>
    ASequenceAction? GetSequenceAction(string id, bool recursive = false);

    /// <inheritdoc cref="GetSequenceAction(int, bool)"/>
    ASequenceAction? GetSequenceAction(object id, bool recursive = false);
}
