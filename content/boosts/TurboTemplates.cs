using Content.Looks;
using Engine;

namespace Content.Boosts;

public static class TurboTemplates
{
    /// <summary>Opens the tank of the turbo.</summary>
    public static Button Entry()
    {
        var button = Ui.MainButton("Turbo", 11, 1155, Buttons.Turbo, Sprites.Turbo, 69.1f, out _, "turbo");
        button.Object.Active = false;
        return button;
    }
}
