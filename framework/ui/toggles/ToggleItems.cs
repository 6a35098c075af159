namespace Framework;

/// <summary>Several toggles as one.</summary>
public class ToggleItems : AToggleableBehaviour
{
    public required IReadOnlyList<AToggleableBehaviour> Items { get; init; }

    public void SetToggleableAt(int index, bool state) => Items[index].State = state;

    protected override void UpdateState()
    {
        for (int i = 0; i < Items.Count; i++) SetToggleableAt(i, State);
    }
}

/// <summary>Switches on a run of its items, such as the stars that were reached, and the others off.</summary>
public sealed class ToggleItemsGroup : ToggleItems
{
    public int StartIndex { get; set; }

    /// <summary>Below 0 the run goes on to the last item.</summary>
    public int Count { get; set; } = -1;

    public void Setup(int startIndex, int count = -1)
    {
        (StartIndex, Count) = (startIndex, count);
        UpdateState();
    }

    protected override void UpdateState()
    {
        int end = Count < 0 ? Items.Count : StartIndex + Count;
        for (int i = 0; i < Items.Count; i++) SetToggleableAt(i, i >= StartIndex && i < end);
    }
}
