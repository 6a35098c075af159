namespace Game;

public sealed class QuestMergeUnitsDefinition : AQuestDefinition
{
    /// <summary>Whether the player can still discover a unit of a higher level.</summary>
    public override bool IsViable() =>
        GameMode.Current!.Economy.CurrentLastUnitLevelDiscovered < GameMode.Current.Definition.GetMaxUnitLevel();

    protected override void InitializeInternal() =>
        Subscribe(GameMode.Current!.SlotInteractionManager.SignalOnMergeUnits, OnMergeUnits);

    void OnMergeUnits(int level) => IncrementSignal.Dispatch();
}

/// <summary>A quest to fill all slots of the board.</summary>
public sealed class QuestFillMergeSlotsDefinition : AQuestDefinition
{
    public override bool IsViable() => !GameMode.Current!.SlotManager.AreSlotsOccupied();

    protected override void InitializeInternal() => Subscribe(SlotController.SignalOnContentChanged, OnContentChanged);

    void OnContentChanged(SlotController slot)
    {
        if (GameMode.Current!.SlotManager.AreSlotsOccupied()) IncrementSignal.Dispatch();
    }
}

/// <summary>A quest to have as many units on the track as there is room for.</summary>
public sealed class QuestFillTrackDefinition : AQuestDefinition
{
    protected override void InitializeInternal() =>
        Subscribe(GameMode.Current!.EarningArea.OnEarningsPerSecondChanged, OnEarningsPerSecondChanged);

    /// <summary>Whether the current game mode has a track.</summary>
    public override bool IsValid() => GameMode.Current is { EarningArea: not DummyEarningArea };

    public override bool IsViable() => IsValid();

    void OnEarningsPerSecondChanged()
    {
        if (GameMode.Current!.EarningArea.GetNumberOfUnitsOnRoad() >= GameMode.Current.Economy.RoadSlots) IncrementSignal.Dispatch();
    }
}
