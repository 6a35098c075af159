using System.Numerics;
using Engine;

namespace Content.Looks;

/// <summary>Recurring parts. Each brings an object of its own.</summary>
public static class Ui
{
    /// <summary>
    /// The screen as it is drawn, pinned to a corner or edge of the real one, which may be wider or higher. What stands in it
    /// keeps to that side.
    /// </summary>
    public static Rect DrawnScreen(Vector2 corner) => Rect.At(corner, 0, 0, 720, 1280);

    /// <summary>The borders of a sprite that has any keep their width.</summary>
    public static Image Picture(string name, Rect rect, Sprite sprite)
    {
        var image = new Image { Sprite = sprite, Kind = sprite.Border == default ? ImageKind.Simple : ImageKind.Sliced };
        return new SceneObject(name, rect).Add(image);
    }

    /// <param name="term">None when the game writes the text.</param>
    public static Label Text(string name, Rect rect, TextStyle style, string? term = null)
    {
        var label = new Label
        {
            Font = style.Font,
            Size = style.Size,
            Color = style.Color,
            LowerColor = style.LowerColor,
            InkColor = style.InkColor,
            Look = style.Look,
            Wraps = style.Wraps,
        };
        var place = new SceneObject(name, rect) { label };
        if (term != null) place.Add(new Localize { Term = term });
        return label;
    }

    /// <summary>Shadow, face and a label, with or without an icon before it. The rectangle is that of the face.</summary>
    /// <param name="term">None when the game writes the text.</param>
    public static Button Button(
        string name, Rect rect, ButtonKind kind, TextStyle style, string? term = null, Sprite? icon = null, float iconSize = 0)
    {
        const float lip = 8.2f, gap = 8, margin = 14; // the middle of the face lies higher than that of the picture
        var button = new Button();
        var contents = new SceneObject("Contents", Rect.Fill(margin, 0, margin, lip))
        {
            new Row { Spacing = gap, ChildAlignment = Corner.Centre, ChildForceExpandWidth = false, ChildForceExpandHeight = false },
        };
        if (icon != null) contents.Add(Icon(icon, iconSize));
        contents.Add(Text("Label", Rect.Centre(0, 0), style, term).Named(out var label));
        var look = kind.Look;
        var shadow = Picture("Shadow", kind.ShadowRect, kind.Shadow);
        shadow.CatchesPointer = false;
        _ = new SceneObject(name, rect)
        {
            button,
            shadow,
            Picture("Face", Rect.Fill(), look.Usual).Named(out var face),
            contents,
            new ButtonFace { Button = button, Look = look, Face = face, Shadow = shadow, Label = label, Contents = contents },
        };
        return button;
    }

    static Image Icon(Sprite sprite, float size)
    {
        var icon = Picture("Icon", Rect.Centre(size, size), sprite);
        icon.Object.Add(new LayoutElement { MinSize = new(size) });
        return icon;
    }
}
