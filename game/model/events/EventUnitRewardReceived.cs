namespace Game;

/// <param name="ForceMainGameMode">The unit belongs to the main game, whatever is played.</param>
public sealed record EventUnitRewardReceived(int UnitLevel, int Count = 1, bool ForceMainGameMode = false) : AEventRewardReceived;
