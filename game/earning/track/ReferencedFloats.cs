namespace Game;

/// <summary>A number that several components share.</summary>
public abstract class AReferencedFloat : DataAsset
{
    public abstract float Value { get; }

    /// <summary>The current speed factor of the units from permanent upgrades and turbo, or 1 if there is neither.</summary>
    protected static float RoadSpeed => GameMode.Current?.EarningArea.OrNull()?.GetSpeedWithTurbo() ?? 1;
}

public sealed class ReferencedFloat(float value) : AReferencedFloat
{
    public override float Value => value;
}

/// <summary>A speed that is a multiple of another speed.</summary>
public sealed class DerivedSpeed(AReferencedFloat baseSpeed, float multiplier = 1) : AReferencedFloat
{
    public override float Value => baseSpeed.Value * multiplier;
}

/// <summary>A speed that changes with the speed of the units, for example the speed of tank tracks.</summary>
public sealed class TanksSpeed(AReferencedFloat baseSpeed) : AReferencedFloat
{
    public override float Value => RoadSpeed * baseSpeed.Value;
}

/// <summary>A speed that rises more than the speed of the units when upgrades or turbo make the units faster.</summary>
public sealed class SharksSpeed(AReferencedFloat baseSpeed) : AReferencedFloat
{
    public float SuperSpeedMultiplier { get; init; } = 5;

    public override float Value => (1 + (RoadSpeed - 1) * SuperSpeedMultiplier) * baseSpeed.Value;
}
