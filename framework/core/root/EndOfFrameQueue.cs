namespace Framework;

/// <summary>Signals and callbacks that run once, when all else of the frame is done.</summary>
sealed class EndOfFrameQueue : AEndOfFrameHandler
{
    readonly List<Signal> _signals = [];
    readonly List<(object? LinkedObject, Action Callback)> _callbacks = [];

    public void Add(Signal signal)
    {
        if (!_signals.Contains(signal)) _signals.Add(signal);
        EndOfFrameCallbackEnabled = true;
    }

    /// <param name="linkedObject">Tells equal callbacks apart, nothing else.</param>
    public void Add(Action callback, object? linkedObject)
    {
        if (!Contains(callback, linkedObject)) _callbacks.Add((linkedObject, callback));
        EndOfFrameCallbackEnabled = true;
    }

    public bool Contains(Signal signal) => _signals.Contains(signal);

    public bool Contains(Action callback, object? linkedObject) => IndexOf(callback, linkedObject) >= 0;

    public bool Remove(Signal signal) => SwitchOffWhenEmpty(_signals.Remove(signal));

    public bool Remove(Action callback, object? linkedObject)
    {
        int place = IndexOf(callback, linkedObject);
        if (place >= 0) _callbacks.RemoveAt(place);
        return SwitchOffWhenEmpty(place >= 0);
    }

    int IndexOf(Action callback, object? linkedObject) =>
        _callbacks.FindIndex(entry => ReferenceEquals(entry.LinkedObject, linkedObject) && entry.Callback == callback);

    bool SwitchOffWhenEmpty(bool removed)
    {
        if (removed && _signals.Count + _callbacks.Count == 0) EndOfFrameCallbackEnabled = false;
        return removed;
    }

    /// <summary>What is queued meanwhile still runs now, unless its list is already done: then at the end of the next frame.</summary>
    public override void OnEndOfFrame()
    {
        for (int i = 0; i < _signals.Count; i++) _signals[i].Dispatch();
        _signals.Clear();
        for (int i = 0; i < _callbacks.Count; i++) Guard.Call(_callbacks[i].Callback, "end of frame");
        _callbacks.Clear();
        EndOfFrameCallbackEnabled = _signals.Count > 0;
    }
}
