namespace Framework;

/// <summary>Lights up a row of stars one after another, and then lets them twinkle. Most durations are numbers of frames.</summary>
public sealed class StarAnimation : Component
{
    const int FirstPause = 30, PauseForNext = 10, Pause = 100, Twinkle = 20;
    const float Flash = 1.5f, Dark = 0.004f;

    /// <summary>The current frame of each star's twinkling, or a negative number while the star waits.</summary>
    int[] _twinkles = [];
    float[] _lights = [];
    int _lit, _frames;
    float _delay;
    bool _isShown;

    /// <summary>The stars. While a star twinkles, it is brighter and larger.</summary>
    public required IReadOnlyList<DynamicMaterial> Sprites { get; set; }

    /// <summary>The number of frames between the appearance of two stars.</summary>
    public int Speed { get; set; } = 5;

    /// <summary>The delay in seconds before the stars begin to appear one after another.</summary>
    public float StartDelay { get; set; }

    public float DefaultScale { get; set; } = 1;

    /// <summary>The increase of a star's scale when it twinkles.</summary>
    public float OffsetScale { get; set; } = 0.25f;

    protected override void OnEnabled() => Show();

    public void Show()
    {
        (_isShown, _delay) = (true, StartDelay);
        Reset();
    }

    public void Hide()
    {
        _isShown = false;
        Reset();
    }

    void Reset()
    {
        (_lit, _frames) = (0, 0);
        _lights = new float[Sprites.Count];
        _twinkles = [.. Enumerable.Range(0, Sprites.Count).Select(static i => -FirstPause - PauseForNext * i)];
        foreach (var star in Sprites) star.Object.Active = false;
    }

    protected override void OnFrame()
    {
        float seconds = Run.Clock.Delta;
        _delay -= seconds;
        if (!_isShown || _delay >= 0 || seconds == 0) return;
        if (_frames++ == Speed && _lit < Sprites.Count)
        {
            _frames = 0;
            _lights[_lit] = Flash;
            Sprites[_lit++].Object.Active = true;
        }
        for (int i = 0; i < Sprites.Count; i++)
        {
            _lights[i] = _lights[i] < Dark ? 0 : _lights[i] / 2;
            if (_twinkles[i] >= 0)
            {
                _lights[i] = MathF.Sin(MathF.PI * _twinkles[i] / Twinkle);
                Sprites[i].Object.LocalScale = new(DefaultScale + _lights[i] * OffsetScale);
            }
            if (_twinkles[i]++ == Twinkle) _twinkles[i] = -Pause;
            Sprites[i].SetBrightnessMultiply(_lights[i] / 5, offset: true);
        }
    }
}
