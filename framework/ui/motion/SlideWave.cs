namespace Framework;

/// <summary>
/// Collects the elements that are added during the same frame, and then moves them one after another, in the order of their delays.
/// </summary>
/// <param name="longestGap">The maximum time between the starts of two consecutive elements, in seconds. Longer gaps are shortened.</param>
/// <param name="start">Starts the movement of an element. The number is added to the element's own delay, in seconds.</param>
sealed class SlideWave(float longestGap, Action<SlideIn, float> start)
{
    sealed record Turn(SlideIn Element, float Delay, float FirstDelay) : IComparable<Turn>
    {
        public int CompareTo(Turn? other) => Delay.CompareTo(other!.Delay);
    }

    PriorityList<Turn> _pending = [];

    public void Join(SlideIn element, float delay, float firstDelay)
    {
        _pending.Add(new(element, delay, firstDelay));
        if (_pending.Count == 1) AGame.Instance?.InvokeOnEndOfFrame(Start);
    }

    void Start()
    {
        var turns = _pending;
        _pending = [];
        float at = turns[0].FirstDelay - longestGap, cut = 0;
        foreach (var (element, delay, _) in turns)
        {
            at = Math.Min(at + longestGap, delay - cut);
            cut = delay - at;
            if (element != null) start(element, -cut);
        }
    }
}
