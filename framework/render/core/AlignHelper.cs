namespace Framework;

/// <summary>Puts the children of its object in rows.</summary>
public sealed class AlignHelper : Component
{
    /// <summary>Children that stay where they are.</summary>
    public IReadOnlyList<SceneObject> IgnoreListTransforms { get; set; } = [];

    /// <summary>How many stand in a row.</summary>
    public int ItemsWidth { get; set; } = 1;

    /// <summary>From one to the next; rows go up unless it is negative.</summary>
    public float SpaceWidth { get; set; }
    public float SpaceHeight { get; set; }

    /// <summary>Where the first row is.</summary>
    public float StartX { get; set; }
    public float StartY { get; set; }

    /// <summary>The middle of the first row is there; else its first child is.</summary>
    public bool CenterX { get; set; }

    protected override void OnCreated() => RefreshPosition();

    /// <summary>For children or settings that have changed. Switched off it leaves all as it is.</summary>
    public void RefreshPosition()
    {
        if (!Enabled) return;
        var children = Object.GetChildren().Except(IgnoreListTransforms).ToList();
        float first = CenterX ? -SpaceWidth * (Math.Min(children.Count, ItemsWidth) - 1) / 2 : 0;
        for (int i = 0; i < children.Count; i++)
        {
            var (row, column) = Math.DivRem(i, ItemsWidth);
            children[i].LocalPosition = new(first + StartX + SpaceWidth * column, StartY + SpaceHeight * row, 0);
        }
    }
}
