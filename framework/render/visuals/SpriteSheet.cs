namespace Framework;

/// <summary>Plays a sequence of sprites on the image on the same object.</summary>
public sealed class SpriteSheet : UpdateInEditorCore
{
    float _position;
    int _shown = -1;
    bool _hasEnded;

    public required IReadOnlyList<Sprite> Frames { get; set; }
    public int Fps { get; set; } = 30;

    /// <summary>The index of the first sprite; -1 for a random one.</summary>
    public int StartFrame { get; set; }

    /// <summary>Whether the animation restarts when the component is enabled. Otherwise, it continues where it stopped.</summary>
    public bool AutoStart { get; set; } = true;

    /// <summary>Whether the animation repeats. Otherwise it stops at the last sprite.</summary>
    public bool Loop { get; set; } = true;

    /// <summary>Whether to hide the image after the last sprite. Only used if <see cref="Loop"/> is off.</summary>
    public bool EndFrameDisable { get; set; }

    /// <summary>Whether to deactivate the object after the last sprite. Only used if <see cref="Loop"/> is off.</summary>
    public bool EndFrameSetActiveFalse { get; set; }

    public void GotoAndPlay(int frame)
    {
        (_position, _hasEnded) = (frame, false);
        Show(frame);
    }

    public void GotoAndPlayRandom()
    {
        using var seedScope = Chance.ForCosmetics();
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
        _position += GetDeltaTime() * Fps;
        if (_position >= Frames.Count)
        {
            _hasEnded = !Loop;
            _position = Loop ? 0 : Frames.Count - 1;
        }
        if ((int)_position != _shown) Show((int)_position);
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
