namespace Game;

/// <summary>Shows how a new unit is built. Only one unit can be built at a time, because this asset stores the progress.</summary>
public abstract class AUnitBuildAnimation : DataAsset
{
    /// <summary>The time from the start of the build animation until it begins to paint the new unit, in seconds of game time.</summary>
    public float PaintDelay { get; init; } = 0.3f;

    /// <summary>
    /// The time from the start of the build animation until parts of the new unit can be attached automatically, in seconds of game time.
    /// </summary>
    public virtual float InitialDelay => 0.3f;

    /// <summary>Dispatched once for each new unit, when the animation has finished building it.</summary>
    public Signal SignalOnComplete { get; } = new();

    /// <summary>The time of the unscaled clock at which the next part of the new unit is attached automatically.</summary>
    public double NextAutoAttach { get; protected set; }

    public abstract bool IsFinished { get; }

    /// <summary>
    /// Prepares the animation for a new unit. If the previous vehicle is still incomplete, its missing parts will not be attached.
    /// </summary>
    public abstract void InitializeForUnit(AUnitSkinDefinition skin, AUnitView view, Animator? buildAnimator);

    /// <param name="angle">The direction of the player's swipe, in degrees: 0 is down, 90 left, 180 up, 270 right.</param>
    /// <returns>Whether a part was attached.</returns>
    public abstract bool TryAttachComponentAtAngle(float angle);

    /// <returns>Whether a part was attached.</returns>
    public abstract bool AttachNextComponent();

    public virtual void DoBeforeFirstAttach() { }
    public virtual void DoAfterPaintDelay() { }

    /// <summary>Called when the player has tapped or swiped. The remaining parts of a vehicle are then attached faster.</summary>
    public virtual void ActivateSpeedup() { }
}
