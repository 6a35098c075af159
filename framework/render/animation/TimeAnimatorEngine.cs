namespace Framework;

/// <summary>A base class for effects that are animated by <see cref="GlobalTimeSettings"/> while they are enabled.</summary>
public abstract class TimeAnimatorEngine : UpdateInEditorCore, IResetTimers
{
    public TimeControler GlobalTimeSettings { get; set; } = new();

    /// <summary>
    /// Whether to switch the animated effect off during the delays of its animation, and after the animation has ended. Some effects, such
    /// as animated colours, cannot be switched off.
    /// </summary>
    public bool Optimalization { get; set; } = true;

    protected abstract void UpdateProgress(float progress, bool turnOff);

    public void ResetTimers()
    {
        if (!IsActiveAndEnabled) return;
        OnEnabled();
        ResetAnimation();
    }

    /// <summary>Restarts the animation from its beginning, whatever the <see cref="TimeControler.PlayMode"/> is.</summary>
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
