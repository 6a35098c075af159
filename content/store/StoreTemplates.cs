namespace Content;

public static class StoreTemplates
{
    /// <summary>
    /// Returns the label below a window that sells something. It shows a message of the store. In a <see cref="ToyStore"/>, which takes toy
    /// money instead of real money, the message says how much toy money the player has left.
    /// </summary>
    public static SceneObject Note(float y)
    {
        var plate = new SceneObject("Plate", Rect.Fill())
        {
            Ui.Decoration("Pill", Rect.Fill(), Sprites.AmountPill),
            Ui.Text("Text", Ui.OnBaseline(TextStyles.Amount, 152.8f, 35.8f, width: 280), TextStyles.Amount).Assign(out var text),
        };
        return new("StoreNote", Rect.FromTopLeft(207.2f, y, 305.7f, 53.7f)) { plate, new StoreNoteDisplay { Plate = plate, Text = text } };
    }
}
