using System.Collections;

namespace Framework;

/// <summary>Does all of its work at once, when the delay is over.</summary>
public abstract class ADelayedSequenceAction : ASequenceAction
{
    /// <param name="withCallbacks">As in <see cref="ASequenceAction.Complete"/>.</param>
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

/// <summary>Goes on until its owner says that it is finished.</summary>
public sealed class WaitingSequenceAction : ASequenceAction
{
    public bool IsFinished { get; set; }

    protected override bool Advance(float delta) => IsFinished;
}

/// <summary>
/// Work in steps, one for each update. What a step yields is not looked at: time is measured by adding up <see cref="DeltaTime"/>.
/// </summary>
public abstract class ARoutineSequenceAction : ASequenceAction
{
    IEnumerator? _routine;

    /// <summary>Of the current update, in the action's own time.</summary>
    protected float DeltaTime { get; private set; }

    protected abstract IEnumerator RoutineMethod();

    /// <summary>Before the first step.</summary>
    protected virtual void HandleRoutineStarted() { }

    /// <summary>After the last step, not when it was ended before.</summary>
    protected virtual void HandleRoutineCompleted() { }

    /// <summary>Played by its sequence it begins at once, whatever its delay.</summary>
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

    protected override void LetGo()
    {
        (_routine as IDisposable)?.Dispose();
        _routine = null;
    }
}

/// <summary>Fades the colour of a graphic, from whatever it is.</summary>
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

    protected override void LetGo() => _elapsed = 0;
}

/// <summary>Plays a tween that is made only when its turn comes. It ends with the action.</summary>
public abstract class CustomTweenSequenceAction : ASequenceAction
{
    protected Tween? Tween { get; private protected set; }

    /// <returns>None when there is nothing to play.</returns>
    protected abstract Tween? GetAnimation();

    /// <summary>The tween has been played, or there was none.</summary>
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

    /// <summary>Also when somebody else has ended the tween.</summary>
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

    protected override void LetGo()
    {
        Tween?.Kill();
        Tween = null;
    }
}

/// <summary>Plays a tween that exists already and stands still until then.</summary>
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
