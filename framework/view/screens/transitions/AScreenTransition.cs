using System.Collections;

namespace Framework;

/// <summary>Covers a change of screens. Serves one change.</summary>
public abstract class AScreenTransition
{
    /// <summary>Goes on while game time stands still.</summary>
    public bool UseUnscaledDeltaTime { get; init; }

    protected float DeltaTime => UseUnscaledDeltaTime ? Run.Clock.UnscaledDelta : Run.Clock.Delta;

    /// <summary>Else the old screen is there until <see cref="Animate"/> is over.</summary>
    public virtual bool DisposeOldScreenBeforeAnimation => true;

    /// <summary>One that shall lead the change in place of the usual one. It also has to call this transition, if it wants to.</summary>
    public virtual AScreenChangeController? GetCustomController(ScreenManager manager) => null;

    /// <param name="old">None on the very first change.</param>
    public abstract IEnumerator OnOldScreenClosing(ScreenDetail? old);

    /// <summary>The old screen is ready to go, and nothing has been loaded yet.</summary>
    public virtual void EnableTransitionOverlay() { }

    /// <summary>The new screen would be seen from now on, and needs a moment to settle. The change waits until this has ended.</summary>
    public virtual IEnumerator OnNewScreenLoaded(ScreenDetail next)
    {
        yield break;
    }

    /// <summary>Shows the new screen.</summary>
    public abstract IEnumerator Animate();

    /// <summary>However the change has ended.</summary>
    public abstract void Cleanup();

    /// <param name="show">Takes the share of the way, from 0 to 1.</param>
    /// <param name="seconds">Until 1.</param>
    /// <param name="ease">None for an even movement.</param>
    protected IEnumerator Play(Action<float> show, float seconds, Ease ease)
    {
        float fraction = 0;
        show(0);
        var tween = Tween.To(() => fraction, value => show(fraction = value), 1, seconds).WithEase(ease);
        if (UseUnscaledDeltaTime) tween.InRealTime();
        while (!tween.IsDone) yield return null;
    }
}
