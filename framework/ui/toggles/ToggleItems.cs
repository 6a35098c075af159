namespace Framework;

/// <summary>Sets several toggles to the same state.</summary>
public class ToggleItems : AToggleableBehaviour
{
    public required IReadOnlyList<AToggleableBehaviour> Items { get; init; }

    public void SetToggleableAt(int index, bool state) => Items[index].State = state;

    protected override void UpdateState()
    {
        for (int i = 0; i < Items.Count; i++) SetToggleableAt(i, State);
    }
}

/// <summary>
/// Switches on a number of neighbouring toggles and switches off all others, for example to show how many stars were reached.
/// </summary>
public sealed class ToggleItemsGroup : ToggleItems
{
    public int StartIndex { get; set; }

    /// <summary>
    /// The number of toggles to switch on, beginning at <see cref="StartIndex"/>. A negative number switches on all toggles from that index
    /// on.
    /// </summary>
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
