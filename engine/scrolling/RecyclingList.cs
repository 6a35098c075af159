namespace Engine;

/// <summary>
/// Shows rows in a scroll view, with cells only for the visible rows. A cell that is scrolled out of sight is deactivated and used again
/// for another row. The list sets the height of the view's content, which has to be anchored to the top.
/// </summary>
public sealed class RecyclingList : Component
{
    /// <summary>The distance of each row's upper edge from the top of the content.</summary>
    readonly List<float> _tops = [];
    readonly List<ListCell> _cells = [];
    SpawnPool? _pool;
    int _rowToFill;

    public required ScrollView Scroll { get; init; }

    public Padding Padding { private get; init; }
    public float Spacing { private get; init; }
    public IListSource? Source { get; set; }

    /// <summary>How far the list can be scrolled: the height of its content minus that of the visible part, or 0 if all rows fit.</summary>
    public float ScrollSize => MathF.Max(Scroll.Content.Size.Y - Scroll.Viewport.Size.Y, 0);

    /// <summary>
    /// How far the list is scrolled, from 0 at the top to <see cref="ScrollSize"/> at the end. Outside this range while the player pulls
    /// the list beyond its end.
    /// </summary>
    public float ScrollPosition
    {
        get => NormalisedPosition * ScrollSize;
        set => NormalisedPosition = ScrollSize > 0 ? value / ScrollSize : 0;
    }

    /// <summary>
    /// How far the list is scrolled, from 0 at the top to 1 at the end. Outside this range while the player pulls the list beyond its end.
    /// </summary>
    public float NormalisedPosition
    {
        get => 1 - Scroll.NormalisedPosition.Y;
        set
        {
            Scroll.NormalisedPosition = Scroll.NormalisedPosition with { Y = 1 - value };
            ShowCells();
        }
    }

    SpawnPool Pool => _pool ??= Get<SpawnPool>() ?? Object.Add<SpawnPool>();

    /// <summary>Returns an unused cell, or a new one if there is none. Only to be called by <see cref="IListSource.GetCell"/>.</summary>
    public ListCell Take(Template template)
    {
        var cell = Pool.Spawn(template, Scroll.Content).Get<ListCell>()
            ?? throw new ArgumentException("The template has no list cell on its root.", nameof(template));
        cell.Row = _rowToFill;
        return cell;
    }

    /// <summary>
    /// Reads all rows of the source again. The scroll position stays the same, unless the list has become too short for it.
    /// </summary>
    public void Reload()
    {
        float position = ScrollPosition, top = Padding.Top;
        foreach (var cell in _cells) Pool.Despawn(cell.Object);
        _cells.Clear();
        _tops.Clear();
        for (int row = 0; row < Source?.RowCount; row++)
        {
            _tops.Add(top);
            top += Source.GetHeight(row) + Spacing;
        }
        if (_tops.Count > 0) top -= Spacing;
        Scroll.Content.SizeDelta = Scroll.Content.SizeDelta with { Y = top + Padding.Bottom };
        ScrollPosition = Math.Clamp(position, 0, ScrollSize);
    }

    /// <summary>Updates the visible cells with the current data of their rows.</summary>
    public void RefreshCells()
    {
        foreach (var cell in _cells) cell.RefreshCell();
    }

    protected internal override void OnEnabled() => Scroll.Changed += OnScrolled;

    protected internal override void OnDisabled() => Scroll.Changed -= OnScrolled;

    void OnScrolled(System.Numerics.Vector2 position) => ShowCells();

    void ShowCells()
    {
        if (_tops.Count == 0) return;
        int first = RowAt(ScrollPosition), last = RowAt(ScrollPosition + Scroll.Viewport.Size.Y);
        for (int i = _cells.Count - 1; i >= 0; i--)
        {
            if (_cells[i].Row >= first && _cells[i].Row <= last) continue;
            Pool.Despawn(_cells[i].Object);
            _cells.RemoveAt(i);
        }
        for (int row = first; row <= last; row++)
            if (!IsShown(row)) Show(row);
    }

    bool IsShown(int row)
    {
        foreach (var cell in _cells)
            if (cell.Row == row) return true;
        return false;
    }

    void Show(int row)
    {
        _rowToFill = row;
        var cell = Source!.GetCell(row, this);
        _cells.Add(cell);
        Layout.Pin(cell.Object, axis: 1, _tops[row], Source.GetHeight(row));
    }

    /// <summary>Returns the row at this distance from the top of the content; in a gap between two rows, the upper one.</summary>
    int RowAt(float y)
    {
        int found = _tops.BinarySearch(y);
        return Math.Clamp(found >= 0 ? found : ~found - 1, 0, _tops.Count - 1);
    }
}
