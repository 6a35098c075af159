namespace Framework;

/// <summary>Shows pictures one after another on the image of its object.</summary>
public sealed class SpriteSheet : UpdateInEditorCore
{
    float _place;
    int _shown = -1;
    bool _hasEnded;

    public required IReadOnlyList<Sprite> Frames { get; set; }
    public int Fps { get; set; } = 30;

    /// <summary>The first picture; -1 draws one by lot.</summary>
    public int StartFrame { get; set; }

    /// <summary>Begins anew whenever it is switched on or off. Else it goes on where it was.</summary>
    public bool AutoStart { get; set; } = true;

    /// <summary>Else it stays at the last picture.</summary>
    public bool Loop { get; set; } = true;

    /// <summary>Shows nothing after the last picture.</summary>
    public bool EndFrameDisable { get; set; }

    /// <summary>Switches its object off after the last picture.</summary>
    public bool EndFrameSetActiveFalse { get; set; }

    public void GotoAndPlay(int frame)
    {
        (_place, _hasEnded) = (frame, false);
        Show(frame);
    }

    public void GotoAndPlayRandom()
    {
        using var lot = Chance.ForCosmetics();
        GotoAndPlay(Chance.Range(0, Frames.Count));
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (AutoStart || _shown < 0) Restart();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (AutoStart) Restart();
    }

    protected override void OnUpdate()
    {
        if (_hasEnded || Frames.Count == 0) return;
        _place += GetDeltaTime() * Fps;
        if (_place >= Frames.Count)
        {
            _hasEnded = !Loop;
            _place = Loop ? 0 : Frames.Count - 1;
        }
        if ((int)_place != _shown) Show((int)_place);
        if (!_hasEnded) return;
        if (EndFrameDisable) Show(Sprite.Empty);
        if (EndFrameSetActiveFalse) Object.Active = false;
    }

    void Restart()
    {
        if (StartFrame < 0) GotoAndPlayRandom();
        else GotoAndPlay(StartFrame);
    }

    void Show(int frame)
    {
        if (frame < 0 || frame >= Frames.Count) return;
        _shown = frame;
        Show(Frames[frame]);
    }

    void Show(Sprite sprite)
    {
        if (Get<Image>() is { } image) image.Sprite = sprite;
    }
}
