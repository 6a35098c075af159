namespace Game;

/// <param name="ForceMainGameMode">Whether the unit belongs to the main game mode, even if another mode is being played.</param>
public sealed record EventUnitRewardReceived(int UnitLevel, int Count = 1, bool ForceMainGameMode = false) : AEventRewardReceived;
