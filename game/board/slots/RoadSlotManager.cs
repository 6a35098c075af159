using System.Collections;
using System.Globalization;

namespace Game;

/// <summary>The sign above the road: a lamp for each unit that it can take, lit for each that is out, and both as numbers.</summary>
public sealed class RoadSlotManager : AGameModeBehaviour
{
    readonly List<RoadSlotController> _slots = [];
    Routine? _growth;

    public IReadOnlyList<RoadSlotController> Slots => _slots;

    /// <summary>None for a sign of numbers alone.</summary>
    public Template<RoadSlotController>? SlotTemplate { get; init; }
    public required SceneObject SlotsParent { get; init; }
    public required Label TextInfo { get; init; }

    /// <summary>The numbers stand among the lamps, and stay behind the last one.</summary>
    public bool KeepAmountTextBelow { get; init; }

    protected override IEnumerator InitializationRoutine()
    {
        if (GameMode.EarningArea.DisableTrackInteraction) yield break; // then there is nothing to count
        Subscribe(GameMode.EarningArea.OnEarningsPerSecondChanged, RoadSlotsChanged);
        Subscribe(GameMode.Economy.SignalOnPlayerLevelChanged, OnLevelChanged);
        yield return Grow();
    }

    protected override void ResetState()
    {
        _growth?.Stop();
        foreach (var slot in _slots) slot.Object.Destroy();
        _slots.Clear();
    }

    void OnLevelChanged(int level, IReadOnlyDictionary<string, double> rewards)
    {
        _growth?.Stop();
        _growth = StartRoutine(Grow());
    }

    /// <summary>Makes the missing lamps, one in each frame.</summary>
    IEnumerator Grow()
    {
        while (SlotTemplate != null && _slots.Count < GameMode.Economy.RoadSlots)
        {
            AddRoadSlotController(occupied: _slots.Count < GameMode.EarningArea.GetNumberOfUnitsOnRoad());
            yield return null;
        }
        UpdateText();
    }

    /// <returns>None on a sign without lamps.</returns>
    public RoadSlotController? AddRoadSlotController(bool occupied)
    {
        if (SlotTemplate?.Copy(SlotsParent) is not { } slot) return null;
        slot.SetState(occupied);
        _slots.Add(slot);
        if (KeepAmountTextBelow) TextInfo.Object.Index = TextInfo.Object.Parent!.ChildCount;
        return slot;
    }

    public int GetNumOfOccupiedSlots() => _slots.Count(static slot => slot.IsOccupied);

    void RoadSlotsChanged()
    {
        int units = GameMode.EarningArea.GetNumberOfUnitsOnRoad();
        for (int i = 0; i < _slots.Count; i++) _slots[i].SetState(occupied: i < units);
        UpdateText();
    }

    public void UpdateText() => TextInfo.Text = string.Create(
        CultureInfo.InvariantCulture, $"{GameMode.EarningArea.GetNumberOfUnitsOnRoad()}/{GameMode.Economy.RoadSlots}");
}

/// <summary>A lamp of the sign, for one unit on the road.</summary>
public sealed class RoadSlotController : Component
{
    public required Image SpriteDisplayed { get; init; }
    public required Sprite SpriteOccupied { get; init; }
    public required Sprite SpriteEmpty { get; init; }

    public bool IsOccupied { get; private set; }

    public void SetState(bool occupied)
    {
        IsOccupied = occupied;
        SpriteDisplayed.Sprite = occupied ? SpriteOccupied : SpriteEmpty;
    }
}
