namespace Content;

/// <summary>Two of them stand on the upper edge of a sheet: the one in front belongs to it, the other one is a button.</summary>
public static class Tabs
{
    public const float Left = 55, Right = 363;

    const float Width = 302;

    public static Button Idle(float x, SceneObject icon, string term)
    {
        var button = new Button();
        _ = new SceneObject("Tab", Rect.Drawn(x, 257, Width, 70))
        {
            button,
            Ui.Picture("Face", Rect.Fill(), Sprites.IdleTab),
            Caption(16.5f, icon, Texts.Tab with { Color = Colors.IdleTab }, term),
        };
        return button;
    }

    public static SceneObject Active(float x, SceneObject icon, string term) => new("TabInFront", Rect.Drawn(x, 249, Width, 77))
    {
        Ui.Picture("Face", Rect.Fill(), Sprites.ActiveTab),
        Caption(17.5f, icon, Texts.Tab.OnCream, term),
    };

    static SceneObject Caption(float y, SceneObject icon, TextStyle style, string term) => new("Caption", Rect.Drawn(0, y, Width, 44))
    {
        Ui.Centred(8),
        icon,
        Ui.Text("Label", default, style, term),
    };
}
