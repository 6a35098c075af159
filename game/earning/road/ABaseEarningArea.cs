using Game.Model.Modes;

namespace Game.Earning.Road;

/// <summary>Where units earn money: the road of a mode.</summary>
public abstract class ABaseEarningArea : AGameModeBehaviour
{
    public Signal OnEarningsPerSecondChanged { get; } = new();

    /// <summary>Nothing drives yet.</summary>
    public double GetEarningsPerSec(bool includeMultipliers) => 0;

    /// <summary>Nothing else can drive.</summary>
    public bool IsFull() => GetNumberOfUnitsOnRoad() >= GameMode.Economy.RoadSlots;

    public int GetNumberOfUnitsOnRoad() => 0;

    protected override void ResetState() { }
}
