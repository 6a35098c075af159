namespace Game;

/// <summary>The texts of a help window. They are shown without translation.</summary>
public sealed class TextTutorialWindowContent : DataAsset
{
    public string WindowTitle { get; init; } = "Default title";
    public IReadOnlyList<TextTutorialWindowContentData> ListOfContentDataObjects { get; init; } = [];
}

/// <param name="Title">The heading of the page, or null for none.</param>
public sealed record TextTutorialWindowContentData(string? Title, string Body);

public sealed record TextTutorialWindowContext(TextTutorialWindowContent TutorialWindowContent);

/// <summary>
/// Shows help texts. Each opening adds the texts to the window, so its definition must use
/// <see cref="WindowPreloadSetting.LoadAndDestroy"/>.
/// </summary>
public sealed class TextTutorialWindowController : WindowControllerExtended
{
    public required Template<Label> ContentTitleObjectTemplate { get; init; }
    public required Template<Label> ContentBodyObjectTemplate { get; init; }
    public required Label WindowTitleText { get; init; }

    /// <summary>The column that contains the help texts, one below the other.</summary>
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
