namespace Game;

/// <summary>Explains something in words, which are shown as they stand here.</summary>
public sealed class TextTutorialWindowContent : DataAsset
{
    public string WindowTitle { get; init; } = "Default title";
    public IReadOnlyList<TextTutorialWindowContentData> ListOfContentDataObjects { get; init; } = [];
}

/// <param name="Title">None for a page without a heading.</param>
public sealed record TextTutorialWindowContentData(string? Title, string Body);

public sealed record TextTutorialWindowContext(TextTutorialWindowContent TutorialWindowContent);

/// <summary>Fills itself once, so its definition must not keep it between two openings.</summary>
public sealed class TextTutorialWindowController : WindowControllerExtended
{
    public required Template<Label> ContentTitleObjectTemplate { get; init; }
    public required Template<Label> ContentBodyObjectTemplate { get; init; }
    public required Label WindowTitleText { get; init; }

    /// <summary>Gets the pages, one below the other.</summary>
    public required SceneObject WindowContentSpawnObject { get; init; }

    protected override void PrepareToOpenWindow(object? context)
    {
        if (context is not TextTutorialWindowContext { TutorialWindowContent: var content }) return;
        WindowTitleText.Text = content.WindowTitle;
        foreach (var page in content.ListOfContentDataObjects)
        {
            if (page.Title != null) ContentTitleObjectTemplate.Copy(WindowContentSpawnObject).Text = page.Title;
            ContentBodyObjectTemplate.Copy(WindowContentSpawnObject).Text = page.Body;
        }
    }
}
