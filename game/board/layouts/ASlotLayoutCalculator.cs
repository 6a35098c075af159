using System.Numerics;

namespace Game;

/// <summary>
/// Lays out the places of a board in their parent, in rows from the top, each row centred. All contents share one scale, which others
/// follow that draw units as large as on the board.
/// </summary>
public abstract class ASlotLayoutCalculator : DataAsset
{
    sealed class State
    {
        public readonly Signal<float> OnSlotScaleChanged = new();
        public float SlotScale;
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    /// <summary>Of the board that was laid out last; 0 before.</summary>
    public static float SlotScale => ThisRun.Value.SlotScale;
    public static Signal<float> OnSlotScaleChanged => ThisRun.Value.OnSlotScaleChanged;

    public float MinSlotContentScale { get; init; }
    public float MaxSlotContentScale { get; init; } = 1.25f;

    /// <summary>The first one that is for so many cells takes the place of what the room would allow.</summary>
    public IReadOnlyList<ForcedSlotScale> ForcedSlotScales { get; init; } = [];

    /// <summary>A cell is never taller than this times its width.</summary>
    public float MaxHeightToWidthRatio { get; init; } = 1;

    /// <summary>Of one cell that moves.</summary>
    public float TweenDuration { get; init; } = 1;
    public float DelayBetweenTweens { get; init; } = 0.05f;

    /// <summary>Where special slots stand.</summary>
    public virtual SpecialSlotOrder SpecialSlotOrder => SpecialSlotOrder.After;

    /// <summary>How many cells stand in each row, from the top.</summary>
    public abstract IReadOnlyList<int> GetRows(int cells);

    protected virtual Vector2 TransformCellPos(Vector2 position) => position;

    /// <param name="row">Counted from the top.</param>
    /// <param name="fraction">How far the cell stands from the middle, 1 at the edge.</param>
    protected virtual float GetCellYPos(float y, int row, float fraction, int longestRow) => y;

    /// <param name="cells">Their first children carry the content.</param>
    /// <returns>The seconds until the last cell stands.</returns>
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
                if (Put(cells[index++], position, new(width, height), delay) && !isLast) moved++;
            }
        }
        return moved > 0 && animate ? TweenDuration + DelayBetweenTweens * (moved - 1) : 0;
    }

    /// <param name="delay">None moves it at once.</param>
    /// <returns>False when it stood there already.</returns>
    bool Put(SceneObject cell, Vector2 position, Vector2 size, float? delay)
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

    /// <summary>What the contents of such cells are scaled by.</summary>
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

/// <summary>Behind the places of a board, or before them.</summary>
public enum SpecialSlotOrder { After, Before }

/// <summary>The scale of all contents on boards up to a size.</summary>
public readonly record struct ForcedSlotScale(int MaxSlotCount, float Scale);
