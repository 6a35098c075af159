using System.Collections;

namespace Framework;

/// <summary>An animation that accompanies a change of screens. Each instance is used for one change.</summary>
public abstract class AScreenTransition
{
    /// <summary>Whether the animation continues while the game's time is stopped.</summary>
    public bool UseUnscaledDeltaTime { get; init; }

    protected float DeltaTime => UseUnscaledDeltaTime ? Run.Clock.UnscaledDelta : Run.Clock.Delta;

    /// <summary>Whether the old screen is disposed of before <see cref="Animate"/>, instead of after it.</summary>
    public virtual bool DisposeOldScreenBeforeAnimation => true;

    /// <summary>
    /// Returns a controller for this change of screens, or null for the default one. A custom controller must call the methods of this
    /// transition itself.
    /// </summary>
    public virtual AScreenChangeController? GetCustomController(ScreenManager manager) => null;

    /// <summary>Runs before the new screen is loaded, for example to cover the old one.</summary>
    /// <param name="old">The old screen, or null on the first change.</param>
    public abstract IEnumerator OnOldScreenClosing(ScreenDetail? old);

    /// <summary>Called after <see cref="OnOldScreenClosing"/> has ended, before the new screen is loaded.</summary>
    public virtual void EnableTransitionOverlay() { }

    /// <summary>Runs after the new screen was loaded and shown. The change of screens waits until this has ended.</summary>
    public virtual IEnumerator OnNewScreenLoaded(ScreenDetail next)
    {
        yield break;
    }

    /// <summary>Plays the animation that reveals the new screen.</summary>
    public abstract IEnumerator Animate();

    /// <summary>Called after the change of screens, even if it has failed.</summary>
    public abstract void Cleanup();

    /// <param name="show">Called in each frame with the progress from 0 to 1.</param>
    /// <param name="seconds">The duration of the animation.</param>
    protected IEnumerator Play(Action<float> show, float seconds, Ease ease)
    {
        float fraction = 0;
        show(0);
        var tween = Tween.To(() => fraction, value => show(fraction = value), 1, seconds).WithEase(ease);
        if (UseUnscaledDeltaTime) tween.InRealTime();
        while (!tween.IsDone) yield return null;
    }
}
