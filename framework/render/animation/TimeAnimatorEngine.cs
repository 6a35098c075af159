namespace Framework;

/// <summary>Lets a value run as its <see cref="GlobalTimeSettings"/> say while it is enabled.</summary>
public abstract class TimeAnimatorEngine : Component, IResetTimers
{
    public TimeControler GlobalTimeSettings { get; init; } = new();

    /// <summary>Nothing is to be seen of the effect while no loop runs.</summary>
    public bool Optimalization { get; init; } = true;

    protected abstract void UpdateProgress(float progress, bool turnOff);

    public void ResetTimers()
    {
        if (IsActiveAndEnabled) OnEnabled();
    }

    protected override void OnEnabled()
    {
        GlobalTimeSettings.Play();
        UpdateProgress(0, turnOff: false);
    }

    protected override void OnFrame()
    {
        float progress = GlobalTimeSettings.Update(Run.Clock.Delta);
        UpdateProgress(progress, turnOff: Optimalization && (GlobalTimeSettings.IsCompleted || !GlobalTimeSettings.IsLoopingProgressing));
    }

    protected override void OnDisabled() => UpdateProgress(0, turnOff: true);
}
