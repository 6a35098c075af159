using System.Collections;
using System.Globalization;

namespace Game;

/// <summary>
/// The sign above the road. It has one lamp for each unit that fits on the road. For each unit that is on the road, one lamp is lit. The
/// sign also shows both numbers as text.
/// </summary>
public sealed class RoadSlotManager : AGameModeBehaviour
{
    readonly List<RoadSlotController> _slots = [];
    Routine? _addingLamps;

    public IReadOnlyList<RoadSlotController> Slots => _slots;

    /// <summary>The template of a lamp on the sign above the road; null if the sign only shows numbers.</summary>
    public Template<RoadSlotController>? SlotTemplate { get; init; }
    public required SceneObject SlotsParent { get; init; }
    public required Label TextInfo { get; init; }

    /// <summary>
    /// Whether <see cref="TextInfo"/> stays the last child of its parent when a copy of <see cref="SlotTemplate"/> is added. Needed if the
    /// text and the copies have the same parent.
    /// </summary>
    public bool KeepAmountTextBelow { get; init; }

    protected override IEnumerator InitializationRoutine()
    {
        if (GameMode.EarningArea.DisableTrackInteraction) yield break; // the player cannot send units to the road, so its capacity does not matter
        Subscribe(GameMode.EarningArea.OnEarningsPerSecondChanged, RoadSlotsChanged);
        Subscribe(GameMode.Economy.SignalOnPlayerLevelChanged, OnLevelChanged);
        yield return AddMissingLamps();
    }

    protected override void ResetState()
    {
        _addingLamps?.Stop();
        foreach (var slot in _slots) slot.Object.Destroy();
        _slots.Clear();
    }

    void OnLevelChanged(int level, IReadOnlyDictionary<string, double> rewards)
    {
        _addingLamps?.Stop();
        _addingLamps = StartRoutine(AddMissingLamps());
    }

    /// <summary>
    /// Adds lamps to the sign above the road, one in each frame, until there is a lamp for each unit that fits on the road.
    /// </summary>
    IEnumerator AddMissingLamps()
    {
        while (SlotTemplate != null && _slots.Count < GameMode.Economy.RoadSlots)
        {
            AddRoadSlotController(occupied: _slots.Count < GameMode.EarningArea.GetNumberOfUnitsOnRoad());
            yield return null;
        }
        UpdateText();
    }

    /// <returns>The new lamp on the sign above the road, or null if the sign only shows numbers.</returns>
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

/// <summary>A lamp on the sign that shows how many units are on the road.</summary>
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
