using System.Numerics;

namespace Game;

/// <summary>Gives the places of the zoo their size. Where they are is up to the animals.</summary>
public sealed class ZooSlotGridCalculator : ASlotLayoutCalculator
{
    public float SlotSize { get; init; } = 208;

    /// <summary>How much smaller everything is beside a zoo of four places.</summary>
    public static float GetZooScaleAtNumSlots(int slots) => slots <= 4 ? 1 : 1.1f + 0.05f * (slots - 5);

    public override IReadOnlyList<int> GetRows(int cells) => [cells];

    public override float Recalculate(IReadOnlyList<SceneObject> cells, Vector2 area, bool animate)
    {
        SetScale(1);
        OnSlotScaleChanged.Dispatch(SlotScale); // what is drawn as large as the animals follows them
        foreach (var cell in cells)
        {
            cell.AnchorMin = cell.AnchorMax = Anchor.Centre;
            cell.SizeDelta = new(SlotSize / GetZooScaleAtNumSlots(cells.Count));
        }
        return 0;
    }
}
