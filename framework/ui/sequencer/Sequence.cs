namespace Framework;

/// <summary>
/// Plays its actions one after another, and its tracks beside them: named sequences that come with their first action and go with their
/// last. An action that fails is logged and killed, and the next one gets its turn.
/// </summary>
public sealed class Sequence : ASequenceAction
{
    readonly List<ASequenceAction> _actions = [];
    readonly List<Sequence> _tracks = [];
    string? _name;

    /// <summary>Plays its own actions all at once instead.</summary>
    public bool RunActionsInParallel { get; init; }
    public bool IsEmpty => _actions.Count == 0 && _tracks.Count == 0;

    /// <param name="action">The last in the queue from now on.</param>
    /// <param name="track">None for this sequence's own queue; "a.b" is the track b of the track a.</param>
    public void Append(ASequenceAction action, string? track = null)
    {
        var queue = QueueOf(track);
        action.Join(queue);
        queue._actions.Add(action);
    }

    /// <param name="action">The first in the queue from now on.</param>
    /// <param name="track">As in <see cref="Append"/>.</param>
    /// <param name="afterPlayingAction">False puts it even before an action that plays already, which then has to wait.</param>
    public void Prepend(ASequenceAction action, string? track = null, bool afterPlayingAction = true)
    {
        var queue = QueueOf(track);
        action.Join(queue);
        queue._actions.Insert(afterPlayingAction && queue._actions is [{ IsPlaying: true }, ..] ? 1 : 0, action);
    }

    /// <summary>One of its own tracks, if there is something on it.</summary>
    public Sequence? GetTrackSequence(string name)
    {
        foreach (var track in _tracks)
            if (track._name == name) return track;
        return null;
    }

    /// <summary>The first action with that id on any track, in the order of the queues.</summary>
    /// <param name="id">Of the action's <see cref="ASequenceAction.ID"/>.</param>
    /// <param name="recursive">Also in sequences that stand in a queue.</param>
    public ASequenceAction? GetSequenceAction(int id, bool recursive = false) => Find(action => action.ID == id, recursive);

    /// <inheritdoc cref="GetSequenceAction(int, bool)"/>
    public ASequenceAction? GetSequenceAction(string id, bool recursive = false) => Find(action => action.StringID == id, recursive);

    /// <inheritdoc cref="GetSequenceAction(int, bool)"/>
    public ASequenceAction? GetSequenceAction(object id, bool recursive = false) => Find(action => action.ObjectID == id, recursive);

    ASequenceAction? Find(Predicate<ASequenceAction> fits, bool recursive)
    {
        foreach (var action in _actions)
        {
            if (fits(action)) return action;
            if (recursive && action is Sequence nested && nested.Find(fits, recursive) is { } found) return found;
        }
        foreach (var track in _tracks)
            if (track.Find(fits, recursive) is { } found) return found;
        return null;
    }

    /// <summary>What plays first need not wait for its delay.</summary>
    public override void Play()
    {
        base.Play();
        if (_actions.Count > 0) Call(_actions[0], 0, static (action, _) => action.Play());
        foreach (var track in _tracks.ToArray()) track.Play();
    }

    public override void Pause()
    {
        base.Pause();
        if (_actions.Count > 0) Call(_actions[0], 0, static (action, _) => action.Pause());
        foreach (var track in _tracks.ToArray()) track.Pause();
    }

    internal void Remove(ASequenceAction action)
    {
        if (!_actions.Remove(action) && action is Sequence track) _tracks.Remove(track);
    }

    protected override bool Advance(float delta)
    {
        for (int i = 0; IsPlaying && i < _actions.Count;)
        {
            var action = _actions[i];
            Call(action, delta, static (action, delta) => action.Update(delta));
            if (action is not { IsActive: true, IsCompleted: false }) action.End();
            else if (RunActionsInParallel) i = _actions.IndexOf(action) + 1;
            else break;
        }
        using var tracks = TempList<Sequence>.Take(); // actions may open and end tracks
        tracks.AddRange(_tracks);
        foreach (var track in tracks)
        {
            track.Update(delta);
            if (track.IsCompleted) track.End();
        }
        return IsPlaying && IsEmpty;
    }

    protected override void JumpToEnd(bool withCallbacks)
    {
        foreach (var action in All()) Call(action, withCallbacks, static (action, withCallbacks) => action.Complete(withCallbacks));
    }

    protected override void LetGo()
    {
        foreach (var action in All()) Call(action, 0, static (action, _) => action.Kill());
    }

    protected internal override void OnTimeScaleChanged()
    {
        foreach (var action in All()) action.OnTimeScaleChanged();
    }

    ASequenceAction[] All() => [.. _actions, .. _tracks];

    Sequence QueueOf(string? path)
    {
        IsCompleted = false;
        if (string.IsNullOrEmpty(path)) return this;
        string[] names = path.Split('.', 2);
        if (GetTrackSequence(names[0]) is not { } track)
        {
            _tracks.Add(track = new Sequence { _name = names[0] });
            track.Join(this);
        }
        return track.QueueOf(names.ElementAtOrDefault(1));
    }

    static void Call<T>(ASequenceAction action, T argument, Action<ASequenceAction, T> call)
    {
        if (!Guard.Call(action, argument, call, "sequence")) action.Kill();
    }
}
