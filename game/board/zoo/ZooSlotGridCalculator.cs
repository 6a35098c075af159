using System.Numerics;

namespace Game;

/// <summary>Sets only the size of the zoo's slots. Their positions depend on the animals, which walk around.</summary>
public sealed class ZooSlotGridCalculator : ASlotLayoutCalculator
{
    public float SlotSize { get; init; } = 208;

    /// <summary>Returns the number by which sizes in the zoo are divided, so that many slots have room; 1 for up to four slots.</summary>
    public static float GetZooScaleAtNumSlots(int slots) => slots <= 4 ? 1 : 1.1f + 0.05f * (slots - 5);

    public override IReadOnlyList<int> GetRows(int cells) => [cells];

    public override float Recalculate(IReadOnlyList<SceneObject> cells, Vector2 area, bool animate)
    {
        SetScale(1);
        OnSlotScaleChanged.Dispatch(SlotScale); // dispatched even if the scale is the same, because the size of the units may have changed
        foreach (var cell in cells)
        {
            cell.AnchorMin = cell.AnchorMax = Anchor.Centre;
            cell.SizeDelta = new(SlotSize / GetZooScaleAtNumSlots(cells.Count));
        }
        return 0;
    }
}
