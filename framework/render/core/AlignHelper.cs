namespace Framework;

/// <summary>Puts the children of its object in rows.</summary>
public sealed class AlignHelper : Component
{
    /// <summary>How many stand in a row.</summary>
    public int ItemsWidth { get; set; } = 1;

    /// <summary>From one to the next; rows go up unless it is negative.</summary>
    public float SpaceWidth { get; set; }
    public float SpaceHeight { get; set; }

    /// <summary>The middle of the first row is that of the object; else its first child is.</summary>
    public bool CenterX { get; set; }

    protected override void OnCreated()
    {
        float first = CenterX ? -SpaceWidth * (Math.Min(Object.ChildCount, ItemsWidth) - 1) / 2 : 0;
        for (int i = 0; i < Object.ChildCount; i++)
        {
            var (row, column) = Math.DivRem(i, ItemsWidth);
            Object.Child(i).LocalPosition = new(first + SpaceWidth * column, SpaceHeight * row, 0);
        }
    }
}
