namespace Content;

/// <summary>
/// A button that opens a panel with rarely used features. The button appears when the first of these features is unlocked.
/// </summary>
public static class FlyoutTemplates
{
    /// <summary>Returns the buttons for the panel with rarely used features, from left to right.</summary>
    static HideUntilUnitDiscovered[] Features() => [MysteryBoxes.Entry(), LeadersButton.Entry()];

    /// <summary>
    /// Returns a button for the panel with rarely used features. It is hidden until the player has discovered the unit that unlocks its
    /// feature.
    /// </summary>
    /// <param name="button">A large button for the main screen, created at position 0, 0.</param>
    /// <param name="condition">Another condition that must be true before the button appears; null for none.</param>
    public static HideUntilUnitDiscovered Feature(string featureID, UnlockType mode, Button button, ICondition? condition = null)
    {
        const float side = 95;
        var sceneObject = FeatureTemplates.Fit(side, button);
        sceneObject.Add(new LayoutElement { MinSize = new(side) });
        var gate = new HideUntilUnitDiscovered { FeatureID = featureID, UnlockMode = mode, RequiredCondition = condition };
        sceneObject.Add(gate);
        var badges = FeatureTemplates.Badges(button.Object, 42.4f);
        sceneObject.Add(new SimpleAlertHint { UniqueID = featureID, UnlockLevelProvider = gate, Badges = badges });
        return gate;
    }

    public static SceneObject Entry()
    {
        var features = Features();
        var button = Ui.SquareButton("More", Rect.FromTopLeft(94, 1079, 74, 74), Buttons.Neutral, Sprites.Menu, 49.6f);
        var card = Ui.Picture("Card", default, Sprites.BoardCard).Object;
        card.Add(new Row { Padding = new(10.5f, 6.5f, 12.5f, 16.5f), Spacing = 5 });
        foreach (var feature in features) card.Add(feature.Object);
        var group = new CanvasGroup();
        var panel = Ui.Decoration("Panel", Rect.FromTopLeft(7, 957, 234, 128).WithPivot(Anchor.BottomLeft), Sprites.ButtonShadow).Object;
        panel.Add(Ui.RaisedCanvas);
        panel.Add(group);
        panel.Add(new Row { Padding = new(8, -2, 8, 12) });
        panel.Add(new SizeFitter { FitsHeight = false });
        panel.Add(card);
        var badges = FeatureTemplates.Badges(button.Object, 38);
        badges.NumberHint.AnchoredPosition = new(-4, -7, 0);
        badges.NewHint.SetY(0); // higher than usual, because the button has a small picture and no caption
        badges.NewHint.SetScale(0.8f);
        var flyout = new Flyout { Button = button, Panel = group };
        return new SceneObject("RollOut", Rect.Fill())
        {
            new HideUntilAnyUnlocked { Unlockers = features },
            new AlertHintGroup { Flyout = flyout, Badges = badges },
            flyout,
            button,
            panel,
        };
    }
}
