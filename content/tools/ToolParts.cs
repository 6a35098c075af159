namespace Content;

/// <summary>Creates the rows of the developers' tools. Their texts are not translated.</summary>
static class ToolParts
{
    public const float RowHeight = 72;

    static TextStyle Words => new TextStyle(22).OnCream;

    /// <summary>Creates a row with a name on the left and other parts next to it.</summary>
    public static SceneObject Row(string name, params ReadOnlySpan<SceneObject> parts)
    {
        const float nameWidth = 132;
        var row = new SceneObject(name, default)
        {
            new Row { Spacing = 12, ChildAlignment = Anchor.Left, ChildForceExpandWidth = false, ChildForceExpandHeight = false },
            new LayoutElement { MinSize = new(-1, RowHeight) },
            Text(name, nameWidth),
        };
        foreach (var part in parts) row.Add(part);
        return row;
    }

    /// <param name="width">The width of the text, or null for the remaining width of the row.</param>
    public static Label Text(string text = "", float? width = null)
    {
        var label = Ui.Text("Text", default, Words);
        (label.Text, label.Align) = (text, Anchor.Left);
        label.Object.Add(width is { } fixedWidth
            ? new LayoutElement { MinSize = new(fixedWidth, -1), PreferredSize = new(fixedWidth, -1) }
            : new LayoutElement { MinSize = new(0, -1), PreferredSize = new(0, -1), FlexibleSize = new(1, -1) });
        return label;
    }

    /// <param name="tools">The components that react to a click on the button, in this order.</param>
    public static SceneObject Tool(string caption, params ReadOnlySpan<Component> tools)
    {
        var button = Button(caption);
        foreach (var tool in tools) button.Object.Add(tool);
        return button.Object;
    }

    public static SceneObject Tool(string caption, Action tool)
    {
        var button = Button(caption);
        button.Clicked += tool;
        return button.Object;
    }

    public static Button Button(string caption)
    {
        var button = Ui.Button(caption, default, Buttons.Neutral.Small, new(22), out var label);
        button.Object.Add(new LayoutElement { MinSize = new(40, 56), PreferredSize = new(40, 56), FlexibleSize = new(1, -1) });
        label.Text = caption;
        return button;
    }
}
