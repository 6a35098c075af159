namespace Framework;

/// <summary>Lets a value run as its <see cref="GlobalTimeSettings"/> say while it is enabled.</summary>
public abstract class TimeAnimatorEngine : UpdateInEditorCore, IResetTimers
{
    public TimeControler GlobalTimeSettings { get; set; } = new();

    /// <summary>Nothing is to be seen of the effect while no loop runs.</summary>
    public bool Optimalization { get; set; } = true;

    protected abstract void UpdateProgress(float progress, bool turnOff);

    public void ResetTimers()
    {
        if (!IsActiveAndEnabled) return;
        OnEnabled();
        ResetAnimation();
    }

    /// <summary>Back to the beginning, also for what begins anywhere or only once.</summary>
    public void ResetAnimation() => GlobalTimeSettings.Reset();

    protected override void OnEnabled()
    {
        GlobalTimeSettings.Play();
        UpdateProgress(0, turnOff: false);
        base.OnEnabled();
    }

    protected override void OnUpdate()
    {
        float progress = GlobalTimeSettings.Update(GetDeltaTime());
        UpdateProgress(progress, turnOff: Optimalization && (GlobalTimeSettings.IsCompleted || !GlobalTimeSettings.IsLoopingProgressing));
    }

    protected override void OnDisabled()
    {
        UpdateProgress(0, turnOff: true);
        base.OnDisabled();
    }
}
