namespace Game;

/// <summary>Covers the enclosure of the zoo with a grid of cells, whose colours show how crowded each part is.</summary>
public sealed class DensityMapDebugPreview : Component
{
    const int Side = 1 << FreeSpaceSearch.ZooDepth / 2;

    readonly Image[,] _cells = new Image[Side, Side];

    public required Template<Image> CellTemplate { get; init; }
    public required Gradient DensityGradient { get; init; }

    protected override void OnCreated()
    {
        for (int column = 0; column < Side; column++)
        {
            for (int row = 0; row < Side; row++)
            {
                var cell = _cells[column, row] = CellTemplate.Copy(Object);
                cell.Object.Rect = Rect.Fill() with
                {
                    AnchorMin = new((float)column / Side, (float)row / Side),
                    AnchorMax = new((column + 1f) / Side, (row + 1f) / Side),
                };
                cell.GetInChildren<Label>()!.Text = $"[{column};{row}]";
            }
        }
    }

    protected override void OnFrame()
    {
        if (GameMode.CurrentIfReady?.SlotManager is not ZooSlotManager zoo) return;
        var search = zoo.CreateFreeSpaceSearch();
        for (int column = 0; column < Side; column++)
            for (int row = 0; row < Side; row++) _cells[column, row].Color = DensityGradient.At(search.GetDensity(column, row));
    }
}

/// <summary>Shows how crowded each part of the zoo is, as a coloured map above the zoo. A second click removes the map.</summary>
public sealed class DebugDensityMap : DebugButton
{
    public required Template<DensityMapDebugPreview> Map { get; init; }

    protected override void OnClicked()
    {
        if (SceneObject.FindFirst<DensityMapDebugPreview>() is { } shown) shown.Object.Destroy();
        else if (GameMode.CurrentIfReady?.SlotManager is ZooSlotManager zoo) Map.Copy(zoo.SlotsParent.Parent!).Object.Rect = zoo.SlotsParent.Rect;
    }
}
