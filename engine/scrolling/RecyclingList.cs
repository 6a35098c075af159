namespace Engine;

/// <summary>
/// Rows in a scroll view, of which only those in sight have cells. A cell that goes out of sight is switched off and serves another
/// row. The view's content hangs from the top and gets its height from here.
/// </summary>
public sealed class RecyclingList : Component
{
    /// <summary>Upper edges of all rows, from the top of the content.</summary>
    readonly List<float> _tops = [];
    readonly List<ListCell> _cells = [];
    SpawnPool? _pool;
    int _filling;

    public required ScrollView Scroll { get; init; }

    public Padding Padding { private get; init; }
    public float Spacing { private get; init; }
    public IListSource? Source { get; set; }

    /// <summary>How much of the list is out of sight.</summary>
    public float ScrollSize => MathF.Max(Scroll.Content.Size.Y - Scroll.Viewport.Size.Y, 0);

    /// <summary>From 0 at the top to <see cref="ScrollSize"/>.</summary>
    public float ScrollPosition
    {
        get => NormalisedPosition * ScrollSize;
        set => NormalisedPosition = ScrollSize > 0 ? value / ScrollSize : 0;
    }

    /// <summary>0 at the top, 1 at the end.</summary>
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

    /// <summary>A cell for the source: one that is left over, or a new one.</summary>
    public ListCell Take(Template template)
    {
        var cell = Pool.Spawn(template, Scroll.Content).Get<ListCell>()
            ?? throw new ArgumentException("The template has no list cell on its root.", nameof(template));
        cell.Row = _filling;
        return cell;
    }

    /// <summary>Asks the source for everything anew and stays where it was, as far as there are rows.</summary>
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

    /// <summary>Lets the cells in sight show their data anew.</summary>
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
        _filling = row;
        var cell = Source!.GetCell(row, this);
        _cells.Add(cell);
        Layout.Pin(cell.Object, axis: 1, _tops[row], Source.GetHeight(row));
    }

    /// <summary>The last one that begins above a height.</summary>
    int RowAt(float y)
    {
        int found = _tops.BinarySearch(y);
        return Math.Clamp(found >= 0 ? found : ~found - 1, 0, _tops.Count - 1);
    }
}
