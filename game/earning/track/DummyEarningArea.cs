namespace Game;

/// <summary>
/// The earning area of game modes without a road. The units stay in their slots, and earn money there at regular intervals.
/// </summary>
public sealed class DummyEarningArea : ABaseEarningArea;
