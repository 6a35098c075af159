/*
 * Builds an object at the left edge of the reference screen with one CheatsInitializer for each of
 * two button templates. One button toggles the tools window through the window manager, and the
 * other carries a component of the game that skips ahead. Both templates share one rectangle, so
 * only the offset given in Build keeps them apart.
 */
namespace Content;

/// <summary>Creates the developers' buttons at the left edge of the screen, in front of all windows.</summary>
public static class ToolButtons
{
    static readonly Rect ButtonRect = Rect.FromTopLeft(-6, 590, 54, 56);

    static readonly Template Wrench = new(() =>
    {
        var button = Ui.SmallButton("Tools", ButtonRect, Buttons.Neutral, Sprites.Wrench, 34);
        button.Clicked += static () =>
        {
            // The result of CloseWindow decides what a click does: only if it closed nothing is
            // the window opened.
            var windows = UnitorGame.WindowMgr!;
            if (!windows.CloseWindow(ToolsWindow.Definition)) windows.OpenWindowOnRoot(ToolsWindow.Definition);
        };
        return button.Object;
    });

    static readonly Template NextCar = new(() =>
    {
        var button = Ui.SmallButton("NextCar", ButtonRect, Buttons.Neutral, Sprites.DoubleArrow, 30);
        button.Object.Add(new DebugSkipToNextLvl { MinLvl = 1 });
        return button.Object;
    });

    public static SceneObject Build()
    {
        var tools = new SceneObject("Tools", Ui.ReferenceScreen(Anchor.Left));
        tools.Add(new PlatformObjectDisabler { DisableInRelease = true });
        tools.Add(new DebugGameSpeed());
        tools.Add(new CheatsInitializer { ButtonTemplate = Wrench, ButtonSpawnTransform = tools });
        // The buttons are 56 high, so an offset of 62 leaves a gap of 6.
        tools.Add(new CheatsInitializer { ButtonTemplate = NextCar, ButtonSpawnTransform = tools, ButtonOffset = new(0, -62) });
        return tools;
    }
}
