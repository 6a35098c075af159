namespace Content;

/// <summary>
/// The two tabs at the top of a window. The active one is joined to the content of the window, and the other one is a button.
/// </summary>
public static class Tabs
{
    public const float Left = 55, Right = 363;

    const float Width = 302;

    public static Button Idle(float x, SceneObject icon, string term)
    {
        var button = new Button();
        _ = new SceneObject("Tab", Rect.FromTopLeft(x, 257, Width, 70))
        {
            button,
            Ui.Picture("Face", Rect.Fill(), Sprites.IdleTab),
            Caption(16.5f, icon, TextStyles.Tab with { Color = Colors.IdleTab }, term),
        };
        return button;
    }

    public static SceneObject Active(float x, SceneObject icon, string term) => new("TabInFront", Rect.FromTopLeft(x, 249, Width, 77))
    {
        Ui.Picture("Face", Rect.Fill(), Sprites.ActiveTab),
        Caption(17.5f, icon, TextStyles.Tab.OnCream, term),
    };

    static SceneObject Caption(float y, SceneObject icon, TextStyle style, string term) => new("Caption", Rect.FromTopLeft(0, y, Width, 44))
    {
        Ui.CentredRow(8),
        icon,
        Ui.Text("Label", default, style, term),
    };
}
