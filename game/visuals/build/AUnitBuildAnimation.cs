namespace Game;

/// <summary>How a new unit comes into being before the player's eyes. Holds the state of the one build that is going on.</summary>
public abstract class AUnitBuildAnimation : DataAsset
{
    /// <summary>From the beginning of the build, in game time.</summary>
    public float PaintDelay { get; init; } = 0.3f;

    /// <summary>Before the first part attaches by itself, in game time.</summary>
    public virtual float InitialDelay => 0.3f;

    /// <summary>The unit is put together. Comes once for each build.</summary>
    public Signal SignalOnComplete { get; } = new();

    /// <summary>When the next part attaches by itself, on the unscaled clock.</summary>
    public double NextAutoAttach { get; protected set; }

    public abstract bool IsFinished { get; }

    /// <summary>Ends the build before it, if that is still going on.</summary>
    public abstract void InitializeForUnit(AUnitSkinDefinition skin, AUnitView view, Animator? buildAnimator);

    /// <param name="angle">Where the finger goes: down 0°, left 90°, up 180°, right 270°.</param>
    /// <returns>Whether a part was attached.</returns>
    public abstract bool TryAttachComponentAtAngle(float angle);

    /// <returns>Whether a part was attached.</returns>
    public abstract bool AttachNextComponent();

    public virtual void DoBeforeFirstAttach() { }
    public virtual void DoAfterPaintDelay() { }

    /// <summary>The player is in a hurry.</summary>
    public virtual void ActivateSpeedup() { }
}
