namespace Game;

/// <summary>Stands in for an advert that lies over the game.</summary>
public static class MockUtils
{
    const int AboveEverything = 1000;

    /// <summary>Covers the whole screen.</summary>
    /// <inheritdoc cref="ShowBlockingOverlay(Color, AnchorPresets, PivotPresets, float, float)"/>
    public static SceneObject ShowBlockingOverlay(Color color) =>
        ShowBlockingOverlay(color, AnchorPresets.StretchAll, PivotPresets.MiddleCenter, 0, 0);

    /// <summary>Takes all clicks on its area.</summary>
    /// <returns>It stays until it is destroyed.</returns>
    public static SceneObject ShowBlockingOverlay(Color color, AnchorPresets anchor, PivotPresets pivot, float width, float height)
    {
        var image = new SceneObject("Image") { new Image { Color = color } };
        image.SetAnchor(anchor);
        image.SetPivot(pivot);
        image.SizeDelta = new(width, height);
        var blocker = new SceneObject("ScreenBlocker", Rect.Fill()) { new Canvas { SortingLayer = AboveEverything }, new UiRaycaster(), image };
        Scenes.KeepAcrossScenes(blocker);
        return blocker;
    }
}
