namespace Game;

/// <summary>Creates overlays that cover the game as an advert would.</summary>
public static class MockUtils
{
    const int AboveEverything = 1000;

    /// <summary>Covers the whole screen with a colour and blocks all clicks.</summary>
    /// <returns>The overlay, which stays until it is destroyed.</returns>
    public static SceneObject ShowBlockingOverlay(Color color) =>
        ShowBlockingOverlay(color, AnchorPresets.StretchAll, PivotPresets.MiddleCenter, 0, 0);

    /// <summary>Covers a part of the screen with a colour and blocks all clicks on that part.</summary>
    /// <returns>The overlay, which stays until it is destroyed.</returns>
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
