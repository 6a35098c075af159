namespace Framework;

/// <summary>Shows pictures one after another on the image of its object, whenever it is switched on.</summary>
public sealed class SpriteSheet : Component
{
    float _place;
    int _shown = -1;
    bool _hasEnded;

    public required IReadOnlyList<Sprite> Frames { get; init; }
    public int Fps { get; init; } = 30;

    /// <summary>The first picture; -1 draws one by lot.</summary>
    public int StartFrame { get; init; }

    /// <summary>Else it stays at the last picture.</summary>
    public bool Loop { get; init; } = true;

    protected override void OnEnabled()
    {
        using var lot = Chance.ForLooks();
        Show(StartFrame < 0 ? Chance.Range(0, Frames.Count) : StartFrame);
        (_place, _hasEnded) = (_shown, false);
    }

    protected override void OnFrame()
    {
        if (_hasEnded) return;
        _place += Run.Clock.Delta * Fps;
        if (_place >= Frames.Count)
        {
            _hasEnded = !Loop;
            _place = Loop ? 0 : Frames.Count - 1;
        }
        if ((int)_place != _shown) Show((int)_place);
    }

    void Show(int frame)
    {
        _shown = frame;
        Get<Image>()!.Sprite = Frames[frame];
    }
}
