namespace Framework;

/// <summary>Arranges the children of the component's object in rows.</summary>
public sealed class AlignHelper : Component
{
    /// <summary>The children that are not moved.</summary>
    public IReadOnlyList<SceneObject> IgnoreListTransforms { get; set; } = [];

    /// <summary>The number of children in a row.</summary>
    public int ItemsWidth { get; set; } = 1;

    /// <summary>
    /// The horizontal distance between two neighbouring children. <see cref="SpaceHeight"/> is the vertical distance between two rows; if
    /// it is positive, each row is above the previous one.
    /// </summary>
    public float SpaceWidth { get; set; }
    public float SpaceHeight { get; set; }

    /// <summary>The x coordinate of the first child, or of the centre of the first row if <see cref="CenterX"/> is set.</summary>
    public float StartX { get; set; }
    public float StartY { get; set; }

    /// <summary>Whether <see cref="StartX"/> is the centre of the first row. Otherwise it is the position of the first child.</summary>
    public bool CenterX { get; set; }

    protected override void OnCreated() => RefreshPosition();

    /// <summary>
    /// Arranges the children again after they or the settings have changed. Does nothing while the component is disabled.
    /// </summary>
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
