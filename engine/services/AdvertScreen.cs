namespace Engine;

/// <summary>
/// Shows a video or an interstitial, which covers the whole game. A video closes at its end, and the player can close it earlier. An
/// interstitial stays open until the player closes it, which is possible after three seconds.
/// </summary>
public sealed class AdvertScreen : Component
{
    const float SecondsBeforeClose = 3;

    float _length, _shown;

    /// <summary>The game's built-in adverts. One of them is shown when the server has sent no video.</summary>
    public required IReadOnlyList<SceneObject> Notices { private get; init; }
    public required AdvertCard Card { private get; init; }
    public required Button Close { private get; init; }

    /// <summary>The ring that shows the remaining time of a video, or the time until an interstitial can be closed.</summary>
    public required Image TimeLeft { private get; init; }

    internal Advert? Advert { private get; set; }
    internal bool IsVideo { private get; set; }

    /// <summary>The number of videos and interstitials that were shown before this one since the game was started.</summary>
    internal int Number { private get; set; }

    /// <summary>Dispatched when the advert closes. The argument tells whether a video was watched to its end.</summary>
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
            Pointer.AbsorbHastyClick(Object); // the player may have wanted to click the close button, which disappears now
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
