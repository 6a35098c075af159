namespace Framework;

/// <summary>Signals and callbacks that run once, at the end of the frame.</summary>
sealed class EndOfFrameQueue : AEndOfFrameHandler
{
    readonly List<Signal> _signals = [];
    readonly List<(object? LinkedObject, Action Callback)> _callbacks = [];

    /// <summary>
    /// The number of entries at the beginning of <see cref="_signals"/> and <see cref="_callbacks"/> that <see cref="OnEndOfFrame"/> has
    /// already called.
    /// </summary>
    int _signalsDone, _callbacksDone;

    public void Add(Signal signal)
    {
        if (!_signals.Contains(signal)) _signals.Add(signal);
        EndOfFrameCallbackEnabled = true;
    }

    /// <param name="linkedObject">Distinguishes equal callbacks: the same callback runs once for each linked object.</param>
    public void Add(Action callback, object? linkedObject)
    {
        if (!Contains(callback, linkedObject)) _callbacks.Add((linkedObject, callback));
        EndOfFrameCallbackEnabled = true;
    }

    public bool Contains(Signal signal) => _signals.Contains(signal);

    public bool Contains(Action callback, object? linkedObject) => IndexOf(callback, linkedObject) >= 0;

    public bool Remove(Signal signal) => RemoveAt(_signals, _signals.IndexOf(signal, _signalsDone));

    public bool Remove(Action callback, object? linkedObject) =>
        RemoveAt(_callbacks, IndexOf(callback, linkedObject, _callbacksDone));

    int IndexOf(Action callback, object? linkedObject, int from = 0) =>
        _callbacks.FindIndex(from, entry => ReferenceEquals(entry.LinkedObject, linkedObject) && entry.Callback == callback);

    bool RemoveAt<T>(List<T> list, int index)
    {
        if (index < 0) return false;
        list.RemoveAt(index);
        if (_signals.Count + _callbacks.Count == 0) EndOfFrameCallbackEnabled = false;
        return true;
    }

    /// <summary>
    /// Dispatches all queued signals, and then calls all queued callbacks. If a callback queues a signal, that signal is dispatched at the
    /// end of the next frame.
    /// </summary>
    public override void OnEndOfFrame()
    {
        while (_signalsDone < _signals.Count) _signals[_signalsDone++].Dispatch();
        _signals.Clear();
        _signalsDone = 0;
        while (_callbacksDone < _callbacks.Count) SafeCall.Invoke(_callbacks[_callbacksDone++].Callback, "end of frame");
        _callbacks.Clear();
        _callbacksDone = 0;
        EndOfFrameCallbackEnabled = _signals.Count > 0;
    }
}
