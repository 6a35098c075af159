namespace Game;

/// <summary>A number that several things share.</summary>
public abstract class AReferencedFloat : DataAsset
{
    public abstract float Value { get; }

    /// <summary>How fast the units of the mode are now, beside a road without upgrades and turbo.</summary>
    protected static float RoadSpeed => GameMode.Current?.EarningArea.OrNull()?.GetSpeedWithTurbo() ?? 1;
}

public sealed class ReferencedFloat(float value) : AReferencedFloat
{
    public override float Value => value;
}

/// <summary>A share of another one.</summary>
public sealed class DerivedSpeed(AReferencedFloat baseSpeed, float multiplier = 1) : AReferencedFloat
{
    public override float Value => baseSpeed.Value * multiplier;
}

/// <summary>Tracks that turn as fast as the units drive.</summary>
public sealed class TanksSpeed(AReferencedFloat baseSpeed) : AReferencedFloat
{
    public override float Value => RoadSpeed * baseSpeed.Value;
}

/// <summary>Exaggerates whatever makes the units faster.</summary>
public sealed class SharksSpeed(AReferencedFloat baseSpeed) : AReferencedFloat
{
    public float SuperSpeedMultiplier { get; init; } = 5;

    public override float Value => (1 + (RoadSpeed - 1) * SuperSpeedMultiplier) * baseSpeed.Value;
}
