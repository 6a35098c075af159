using System.Collections;
using System.Globalization;

namespace Game;

/// <summary>The sign above the road: a lamp for each unit that it can take, lit for each that is out, and both as numbers.</summary>
public sealed class RoadSlotManager : AGameModeBehaviour
{
    readonly List<RoadSlotController> _slots = [];
    Routine? _growth;

    public required Template<RoadSlotController> SlotTemplate { get; init; }
    public required SceneObject SlotsParent { get; init; }
    public required Label TextInfo { get; init; }

    protected override IEnumerator InitializationRoutine()
    {
        if (GameMode.EarningArea.DisableTrackInteraction) yield break; // then there is nothing to count
        Hear(GameMode.EarningArea.OnEarningsPerSecondChanged, Refresh);
        Hear(GameMode.Economy.SignalOnPlayerLevelChanged, OnLevelChanged);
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
        while (_slots.Count < GameMode.Economy.RoadSlots)
        {
            yield return null;
            _slots.Add(SlotTemplate.Copy(SlotsParent));
        }
        Refresh();
    }

    void Refresh()
    {
        int units = GameMode.EarningArea.GetNumberOfUnitsOnRoad();
        for (int i = 0; i < _slots.Count; i++) _slots[i].SetState(occupied: i < units);
        TextInfo.Text = string.Create(CultureInfo.InvariantCulture, $"{units}/{GameMode.Economy.RoadSlots}");
    }
}

/// <summary>A lamp of the sign, for one unit on the road.</summary>
public sealed class RoadSlotController : Component
{
    public required Image SpriteDisplayed { get; init; }
    public required Sprite SpriteOccupied { get; init; }
    public required Sprite SpriteEmpty { get; init; }

    public void SetState(bool occupied) => SpriteDisplayed.Sprite = occupied ? SpriteOccupied : SpriteEmpty;
}
