using Content.Looks;
using Engine;

namespace Content.Boosts;

public static class AutoMergeTemplates
{
    /// <summary>Lets a hand play the board.</summary>
    public static Button Entry()
    {
        var button = Ui.MainButton("AutoMerge", 127, 1155, Buttons.Neutral, Sprites.AutoMerge, 67.2f, out _, "auto");
        button.Object.Active = false;
        return button;
    }
}
