namespace Engine;

/// <summary>
/// An advert that covers the game: one from the server, or else one of several notices. A video plays to its end, and has a way out at any
/// time. Another one stays until the player leaves it, which he can after a moment.
/// </summary>
public sealed class AdvertScreen : Component
{
    const float SecondsBeforeClose = 3;

    float _length, _shown;

    /// <summary>What is shown where no advert has come. They take turns.</summary>
    public required IReadOnlyList<SceneObject> Notices { private get; init; }
    public required AdvertCard Card { private get; init; }
    public required Button Close { private get; init; }

    /// <summary>Filled by the time until something happens.</summary>
    public required Image TimeLeft { private get; init; }

    internal Advert? Advert { private get; set; }
    internal bool IsVideo { private get; set; }

    /// <summary>Counts the adverts of the run.</summary>
    internal int Number { private get; set; }

    /// <summary>Whether it was watched to its end.</summary>
    internal event Action<bool>? Ended;

    protected internal override void OnCreated()
    {
        for (int i = 0; i < Notices.Count; i++) Notices[i].Active = Advert == null && i == Number % Notices.Count;
        Card.Object.Active = Advert != null;
        if (Advert != null) Card.Show(Advert);
        Close.Clicked += () => End(wasWatched: false);
        Close.Object.Active = IsVideo;
        _length = IsVideo ? ServiceSettings.Current.VideoSeconds : SecondsBeforeClose;
    }

    protected internal override void OnFrame()
    {
        _shown += Run.Clock.UnscaledDelta;
        float fraction = MathF.Min(1, _shown / _length);
        TimeLeft.Fill = IsVideo ? 1 - fraction : fraction;
        if (fraction < 1) return;
        if (IsVideo)
        {
            Pointer.AbsorbHastyClick(Object); // who clicks now still means the way out
            End(wasWatched: true);
        }
        else Close.Object.Active = true;
    }

    void End(bool wasWatched)
    {
        Object.Destroy();
        Ended?.Invoke(wasWatched);
    }
}
