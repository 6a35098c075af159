namespace Engine;

/// <summary>An advert that plays: one of several notices, and a way out at any time.</summary>
public sealed class AdvertScreen : Component
{
    readonly float _length = ServiceSettings.Current.VideoSeconds;
    float _left;

    /// <summary>They take turns.</summary>
    public required IReadOnlyList<SceneObject> Notices { private get; init; }
    public required Button Close { private get; init; }

    /// <summary>Filled by the time left.</summary>
    public required Image TimeLeft { private get; init; }

    /// <summary>Counts the adverts of the run.</summary>
    internal int Number { private get; set; }

    /// <summary>Whether it was watched to its end.</summary>
    internal event Action<bool>? Ended;

    protected internal override void OnCreated()
    {
        for (int i = 0; i < Notices.Count; i++) Notices[i].Active = i == Number % Notices.Count;
        Close.Clicked += () => End(wasWatched: false);
        _left = _length;
    }

    protected internal override void OnFrame()
    {
        _left -= Run.Clock.UnscaledDelta;
        TimeLeft.Fill = _left / _length;
        if (_left <= 0) End(wasWatched: true);
    }

    void End(bool wasWatched)
    {
        Object.Destroy();
        Ended?.Invoke(wasWatched);
    }
}
