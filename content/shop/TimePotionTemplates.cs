namespace Content;

public static class TimePotionTemplates
{
    /// <summary>Returns the button for time potions, which bring the earnings of one or more hours at once.</summary>
    /// <param name="x">The left edge of the button in the 720 × 1280 layout.</param>
    public static Button Entry(float x)
    {
        var button = Ui.SquareButton("TimePotions", Rect.FromTopLeft(x, 84, 74, 74), Buttons.Extra, Sprites.MiddleTimePotion, 48.2f, out var icon);
        button.Object.Add(new HideUntilUnitDiscovered { FeatureID = FeatureIDs.TimePotions, UnlockMode = UnlockType.UnlockByMainGameMode });
        button.Object.Add(new TimePotionIconDisplay { Icon = icon, TimeSkipLevelIndex = 1 });
        button.Object.Add(new OpenWindowButton { WindowDefinition = TimePotionsWindow.Definition });
        return button;
    }
}
