using System.Collections;

namespace Framework;

/// <summary>An action that does its work in one step, after its delay.</summary>
public abstract class ADelayedSequenceAction : ASequenceAction
{
    /// <param name="withCallbacks">Whether to call the callbacks that are part of the action.</param>
    protected abstract void InvokeAction(bool withCallbacks);

    protected sealed override bool Advance(float delta)
    {
        InvokeAction(withCallbacks: true);
        return true;
    }

    protected sealed override void JumpToEnd(bool withCallbacks) => InvokeAction(withCallbacks);
}

public sealed class CallbackSequenceAction(Action callback) : ADelayedSequenceAction
{
    protected override void InvokeAction(bool withCallbacks)
    {
        if (withCallbacks) callback();
    }
}

/// <summary>An action that plays until its owner sets <see cref="IsFinished"/>.</summary>
public sealed class WaitingSequenceAction : ASequenceAction
{
    public bool IsFinished { get; set; }

    protected override bool Advance(float delta) => IsFinished;
}

/// <summary>
/// An action that runs one step of a routine in each update. Values that the routine yields are ignored. To wait, the routine adds up
/// <see cref="DeltaTime"/>.
/// </summary>
public abstract class ARoutineSequenceAction : ASequenceAction
{
    IEnumerator? _routine;

    /// <summary>The seconds since the last update, scaled by the action's time scale.</summary>
    protected float DeltaTime { get; private set; }

    protected abstract IEnumerator RoutineMethod();

    /// <summary>Called before the first step of the routine.</summary>
    protected virtual void HandleRoutineStarted() { }

    /// <summary>Called after the last step of the routine. Not called if the routine is stopped before its end.</summary>
    protected virtual void HandleRoutineCompleted() { }

    /// <summary>Starts or resumes the action at once, without its delay.</summary>
    public override void Play()
    {
        SkipDelay();
        base.Play();
    }

    protected override bool Advance(float delta)
    {
        DeltaTime = delta;
        if (_routine == null)
        {
            _routine = RoutineMethod();
            HandleRoutineStarted();
        }
        if (_routine.MoveNext()) return false;
        HandleRoutineCompleted();
        return true;
    }

    protected override void ReleaseResources()
    {
        (_routine as IDisposable)?.Dispose();
        _routine = null;
    }
}

/// <summary>Fades a graphic from its present colour to another one.</summary>
public sealed class GraphicColorSequenceAction(Graphic graphic, Color targetColor, float duration, bool disableOnComplete = false)
    : ASequenceAction
{
    float _elapsed;

    protected override bool Advance(float delta)
    {
        float remaining = duration - _elapsed;
        if (remaining <= delta)
        {
            JumpToEnd(withCallbacks: true);
            return true;
        }
        graphic.Color = Color.Lerp(graphic.Color, targetColor, delta / remaining);
        _elapsed += delta;
        return false;
    }

    protected override void JumpToEnd(bool withCallbacks)
    {
        graphic.Color = targetColor;
        if (disableOnComplete) graphic.Enabled = false;
    }

    protected override void ReleaseResources() => _elapsed = 0;
}

/// <summary>Plays a tween that is created when the action starts, and killed when the action ends.</summary>
public abstract class CustomTweenSequenceAction : ASequenceAction
{
    protected Tween? Tween { get; private protected set; }

    /// <returns>The tween, or null if there is nothing to play.</returns>
    protected abstract Tween? GetAnimation();

    /// <summary>Called when the tween has ended, or at once if there is none.</summary>
    protected virtual void HandleActionCompleted() { }

    /// <inheritdoc cref="ARoutineSequenceAction.Play"/>
    public override void Play()
    {
        SkipDelay();
        base.Play();
        if (!IsPlaying) return;
        Tween ??= GetAnimation();
        Tween?.AtSpeed(TimeScale).Play();
    }

    public override void Pause()
    {
        base.Pause();
        Tween?.Pause();
    }

    protected internal override void OnTimeScaleChanged() => Tween?.AtSpeed(TimeScale);

    /// <summary>Waits until the tween has ended, by itself or because other code has ended it.</summary>
    protected override bool Advance(float delta)
    {
        if (Tween is { IsDone: false }) return false;
        HandleActionCompleted();
        return true;
    }

    protected override void JumpToEnd(bool withCallbacks)
    {
        (Tween ?? GetAnimation())?.Complete(withCallbacks);
        HandleActionCompleted();
    }

    protected override void ReleaseResources()
    {
        Tween?.Kill();
        Tween = null;
    }
}

/// <summary>Plays an existing tween, which is paused until the action starts.</summary>
public class TweenSequenceAction : CustomTweenSequenceAction
{
    public TweenSequenceAction(Tween tween) => Tween = tween.Pause();

    /// <inheritdoc cref="ASequenceAction.Reset"/>
    public bool Reset(Tween tween, float delay = 0, bool completeActiveTween = false, bool withCallbacks = false)
    {
        bool hadEnded = Reset(delay, completeActiveTween, withCallbacks);
        Tween = tween.Pause();
        return hadEnded;
    }

    protected override Tween? GetAnimation() => Tween;
}
