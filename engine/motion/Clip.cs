namespace Engine;

/// <summary>
/// An animation: values that change over time, and callbacks at certain times. Each animated object needs clips of its own.
/// </summary>
public sealed class Clip(float length, bool loop = false)
{
    readonly record struct Track(Action<float> Set, float From, float To, float Start, float End, Ease Ease, bool TakesOver);

    readonly List<Track> _tracks = [];

    internal readonly record struct Event(float Time, Action Call);

    internal List<Event> Events { get; } = [];

    public float Length => length;
    public bool Loops => loop;

    /// <summary>
    /// Changes a value from one number to another between two times of the clip. Before, the value is <paramref name="from"/>, and
    /// afterwards <paramref name="to"/>. If several moves have the same setter, each one replaces the previous move when it starts.
    /// </summary>
    public Clip Move(Action<float> set, float from, float to, float start = 0, float? end = null, Ease? ease = null)
    {
        bool takesOver = false;
        foreach (var track in _tracks) takesOver |= track.Set == set;
        _tracks.Add(new Track(set, from, to, start, end ?? length, ease ?? Eases.Linear, takesOver));
        return this;
    }

    /// <summary>Sets a value for as long as the clip plays.</summary>
    public Clip Hold(Action<float> set, float value) => Move(set, value, value);

    /// <summary>
    /// Adds a callback at a time in seconds. Callbacks at the same time are called in the order in which they were added.
    /// </summary>
    public Clip At(float time, Action call)
    {
        if (time < 0 || time > length) throw new ArgumentOutOfRangeException(nameof(time), time, $"The clip is {length} s long.");
        int index = Events.Count;
        while (index > 0 && Events[index - 1].Time > time) index--;
        Events.Insert(index, new Event(time, call));
        return this;
    }

    /// <summary>Sets the animated values to those at this time, without calling callbacks.</summary>
    public void Pose(float time)
    {
        foreach (var track in _tracks)
        {
            float fraction = time >= track.End ? 1 : (time - track.Start) / (track.End - track.Start);
            if (fraction == 1) track.Set(track.To);
            else if (fraction > 0) track.Set(track.From + (track.To - track.From) * track.Ease(fraction));
            else if (!track.TakesOver) track.Set(track.From);
        }
    }
}
