namespace Content;

/// <summary>Creates panels for the developers' gallery, each with a name at the bottom.</summary>
static class Field
{
    public static SceneObject Of(string name, Rect rect, params ReadOnlySpan<SceneObject> contents)
    {
        const float foot = 14, margin = 15;
        var caption = Ui.Text("Name", Ui.OnBaseline(TextStyles.Caption, rect.Size.X / 2, rect.Size.Y - foot, rect.Size.X - 2 * margin), TextStyles.Caption);
        caption.Text = name;
        var room = new SceneObject("Room", Rect.Fill(0, 0, 0, 36));
        foreach (var part in contents) room.Add(part);
        return new("Field", rect) { Ui.Decoration("Panel", Rect.Fill(), Sprites.Inset), room, caption };
    }
}
