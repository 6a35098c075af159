namespace Game;

/// <summary>A part that is attached while a new unit is built.</summary>
public abstract record AUnitBuildComponent<TPartType> where TPartType : struct, Enum
{
    /// <summary>The parameter of the unit's animator that makes this part of the unit appear.</summary>
    public required string AnimatorBool { get; init; }

    /// <summary>The part that this step of the animation attaches to a new vehicle. Vehicles without this part skip the step.</summary>
    public TPartType RequiredComponent { get; init; }

    /// <summary>The directions in which the player can swipe to attach this vehicle part, in degrees: 0 is down, 90 left.</summary>
    public required AngleRange AngleRange { get; init; }

    /// <summary>The time in seconds from the attachment of the previous vehicle part to the automatic attachment of this one.</summary>
    public float AutoAttachDelay { get; init; } = 0.5f;
    public bool Vibrate { get; init; } = true;

    public bool TestInputAngle(float angle) => AngleRange.Contains(angle);
}

public sealed record CarBuildComponent : AUnitBuildComponent<CarPartType>;

public sealed record TankBuildComponent : AUnitBuildComponent<TankPartType>;

public sealed record PlaneBuildComponent : AUnitBuildComponent<PlanePartType>;

/// <summary>
/// Attaches the parts of a new vehicle one by one, automatically or when the player swipes or taps, and paints the vehicle.
/// </summary>
public abstract class AVehicleBuildAnimation<TPartType> : AUnitBuildAnimation where TPartType : struct, Enum
{
    const string Paint = "Paint";
    const float SpeedupFactor = 0.33f;

    readonly List<AUnitBuildComponent<TPartType>> _remainingComponents = [];
    Animator _buildAnimator = null!;
    float _delayMultiplier;
    bool _signalOnCompleteDispatched;

    public required IReadOnlyList<AUnitBuildComponent<TPartType>> Components { get; init; }

    public override bool IsFinished => _remainingComponents.Count == 0;

    public override void InitializeForUnit(AUnitSkinDefinition skin, AUnitView view, Animator? buildAnimator)
    {
        var vehicle = (AVehicleSkinDefinition<TPartType>)skin;
        _buildAnimator = buildAnimator ?? throw new ArgumentNullException(nameof(buildAnimator), $"{skin.DisplayName} cannot be built.");
        _buildAnimator.Enabled = true;
        _remainingComponents.Clear();
        _remainingComponents.AddRange(Components.Where(component => vehicle.HasPart(component.RequiredComponent)));
        _signalOnCompleteDispatched = false;
        _delayMultiplier = 1;
        if (!IsFinished) NextAutoAttach = Run.Clock.UnscaledNow + InitialDelay + _remainingComponents[0].AutoAttachDelay;
    }

    public override bool TryAttachComponentAtAngle(float angle)
    {
        if (_remainingComponents.Find(component => component.TestInputAngle(angle)) is not { } part) return false;
        if (part.Vibrate) Vibrations.Vibrate(VibrationIntensity.Strong);
        Attach(part);
        return true;
    }

    public override bool AttachNextComponent()
    {
        if (IsFinished) return false;
        Attach(_remainingComponents[0]);
        return true;
    }

    void Attach(AUnitBuildComponent<TPartType> part)
    {
        if (GameMode.Current!.GameModeSkin.SoundModel.AttachCarPart.SelectRandom() is { } sound) Sound.Play(sound);
        _buildAnimator.Set(part.AnimatorBool, true);
        _remainingComponents.Remove(part);
        if (IsFinished) Complete();
        else NextAutoAttach = Run.Clock.UnscaledNow + _delayMultiplier * _remainingComponents[0].AutoAttachDelay;
    }

    /// <summary>Completes the vehicle at once if it has no parts that have to be attached.</summary>
    public override void DoBeforeFirstAttach()
    {
        if (IsFinished) Complete();
    }

    void Complete()
    {
        if (_signalOnCompleteDispatched) return;
        _signalOnCompleteDispatched = true;
        SignalOnComplete.Dispatch();
    }

    public override void DoAfterPaintDelay()
    {
        Sound.Play(GameMode.Current!.GameModeSkin.SoundModel.SprayPaint);
        _buildAnimator.Set(Paint, true);
    }

    public override void ActivateSpeedup() => _delayMultiplier = SpeedupFactor;
}

public sealed class CarBuildAnimation : AVehicleBuildAnimation<CarPartType>;

public sealed class TankBuildAnimation : AVehicleBuildAnimation<TankPartType>;

public sealed class PlaneBuildAnimation : AVehicleBuildAnimation<PlanePartType>;
