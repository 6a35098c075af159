namespace Game;

/// <summary>Shows the player's quests. Other kinds of tasks can have their own tabs.</summary>
public sealed class QuestsWindowController : FeatureWindowController
{
    public required IReadOnlyList<ATasksTab> Tabs { get; init; }

    /// <param name="context">The index of the tab to open. For anything else, the first tab is opened.</param>
    protected override void PrepareToOpenWindow(object? context)
    {
        base.PrepareToOpenWindow(context);
        (Tabs.ElementAtOrDefault(context as int? ?? 0) ?? Tabs[0]).Activate();
    }

    protected override void OnWindowClosed(bool onPreload)
    {
        base.OnWindowClosed(onPreload);
        foreach (var tab in Tabs) tab.Deactivate();
    }
}
