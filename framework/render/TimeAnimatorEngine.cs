using Engine;

namespace Framework.Render;

/// <summary>Lets a progress run from 0 to 1, over and over, while it is enabled.</summary>
public abstract class TimeAnimatorEngine : Component
{
    float _time;

    /// <summary>Of one run, in seconds.</summary>
    public float Duration { private get; init; } = 1;

    /// <summary>Between two runs.</summary>
    public float Delay { private get; init; }

    /// <param name="progress">Of the current run.</param>
    /// <param name="turnOff">Between two runs and at the end: nothing is to be seen of the effect.</param>
    protected abstract void UpdateProgress(float progress, bool turnOff);

    protected override void OnEnabled()
    {
        _time = 0;
        UpdateProgress(0, turnOff: false);
    }

    protected override void OnFrame()
    {
        _time = (_time + Run.Clock.Delta) % (Duration + Delay);
        UpdateProgress(MathF.Min(_time / Duration, 1), turnOff: _time > Duration);
    }

    protected override void OnDisabled() => UpdateProgress(0, turnOff: true);
}
