namespace Game;

/// <summary>The earning area of game modes without a road: units earn in their slots, and their laps here are invisible.</summary>
public sealed class DummyEarningArea : ABaseEarningArea;
