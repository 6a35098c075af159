namespace Game;

/// <summary>For units that earn on their places: nobody sees their laps here.</summary>
public sealed class DummyEarningArea : ABaseEarningArea;
