using System.Numerics;

namespace Game;

/// <summary>
/// Arranges the slots of a board, by default in centred rows from the top. The content of all slots has the same scale, which also
/// determines the size of a dragged item.
/// </summary>
public abstract class ASlotLayoutCalculator : DataAsset
{
    sealed class State
    {
        public readonly Signal<float> OnSlotScaleChanged = new();
        public float SlotScale;
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    /// <summary>The scale of the content of all slots, as calculated for the latest layout of a board; 0 before the first layout.</summary>
    public static float SlotScale => ThisRun.Value.SlotScale;
    public static Signal<float> OnSlotScaleChanged => ThisRun.Value.OnSlotScaleChanged;

    public float MinSlotContentScale { get; init; }
    public float MaxSlotContentScale { get; init; } = 1.25f;

    /// <summary>
    /// Fixed scales that replace the calculated one on small boards. The first entry with a sufficient
    /// <see cref="ForcedSlotScale.MaxSlotCount"/> is used.
    /// </summary>
    public IReadOnlyList<ForcedSlotScale> ForcedSlotScales { get; init; } = [];

    /// <summary>The greatest height of a cell, relative to its width.</summary>
    public float MaxHeightToWidthRatio { get; init; } = 1;

    /// <summary>The seconds in which one cell glides to its new position.</summary>
    public float TweenDuration { get; init; } = 1;
    public float DelayBetweenTweens { get; init; } = 0.05f;

    /// <summary>Whether special slots, such as the construction site of the next slot, come before or after the normal slots.</summary>
    public virtual SpecialSlotOrder SpecialSlotOrder => SpecialSlotOrder.After;

    /// <summary>Called before the first slot of a board is created.</summary>
    public virtual void Initialize() { }

    /// <summary>Returns how many cells there are in each row, from the top.</summary>
    public abstract IReadOnlyList<int> GetRows(int cells);

    protected virtual Vector2 TransformCellPos(Vector2 position) => position;

    /// <param name="row">The index of the row, counted from the top.</param>
    /// <param name="fraction">The horizontal distance of the cell from the centre of the board: 0 at the centre, 1 at the edge.</param>
    protected virtual float GetCellYPos(float y, int row, float fraction, int longestRow) => y;

    /// <param name="cells">The objects to arrange. The first child of each object carries the content and is scaled.</param>
    /// <returns>The seconds until all cells have reached their positions.</returns>
    public virtual float Recalculate(IReadOnlyList<SceneObject> cells, Vector2 area, bool animate)
    {
        var rows = GetRows(cells.Count);
        int longest = Math.Max(2, rows.DefaultIfEmpty().Max()), index = 0, moved = 0;
        float width = area.X / longest, height = Math.Min(area.Y / Math.Max(1, rows.Count), MaxHeightToWidthRatio * width);
        SetScale(GetSlotScale(cells, width, height));
        for (int row = 0; row < rows.Count; row++)
        {
            for (int column = 0; column < rows[row]; column++)
            {
                float x = width * (column + 0.5f - rows[row] / 2f), y = height * (rows.Count / 2f - row - 0.5f);
                var position = TransformCellPos(new(x, GetCellYPos(y, row, MathF.Abs(x) / (width * longest / 2), longest)));
                bool isLast = index == cells.Count - 1;
                float? delay = animate && !isLast ? moved * DelayBetweenTweens : null;
                if (MoveCell(cells[index++], position, new(width, height), delay) && !isLast) moved++;
            }
        }
        return moved > 0 && animate ? TweenDuration + DelayBetweenTweens * (moved - 1) : 0;
    }

    /// <param name="delay">The seconds before the cell glides to its position, or null to move it at once.</param>
    /// <returns>False if the cell was already at this position.</returns>
    bool MoveCell(SceneObject cell, Vector2 position, Vector2 size, float? delay)
    {
        cell.AnchorMin = cell.AnchorMax = Anchor.Centre;
        cell.SizeDelta = size;
        cell.Child(0).LocalScale = new(SlotScale);
        if (Vector2.DistanceSquared(cell.AnchoredPosition.xy, position) < 1e-10f) return false;
        Tweens.Kill(cell);
        if (delay is { } wait) cell.TweenAnchoredPosition(position, TweenDuration).WithEase(Eases.InOutBack).After(wait);
        else cell.AnchoredPosition = new(position, cell.AnchoredPosition.Z);
        return true;
    }

    /// <summary>Returns the scale for the content of cells of this size.</summary>
    public float GetSlotScale(IReadOnlyList<SceneObject> cells, float width, float height)
    {
        if (cells.Count == 0) return 1;
        foreach (var (count, scale) in ForcedSlotScales)
            if (cells.Count <= count) return scale;
        var content = cells[0].Child(0).Size;
        return Math.Clamp(Math.Min(width / content.X, height / content.Y), MinSlotContentScale, MaxSlotContentScale);
    }

    protected static void SetScale(float scale)
    {
        if (MathF.Abs(scale - SlotScale) < 1e-6f * scale) return;
        ThisRun.Value.SlotScale = scale;
        OnSlotScaleChanged.Dispatch(scale);
    }
}

/// <summary>
/// Whether special slots, such as the construction site of the next slot, come after or before the normal slots of a board.
/// </summary>
public enum SpecialSlotOrder { After, Before }

/// <summary>A fixed scale for the content of all slots, on boards with at most <see cref="MaxSlotCount"/> cells.</summary>
public readonly record struct ForcedSlotScale(int MaxSlotCount, float Scale);
