namespace Game;

/// <summary>What the player has to do: his quests, and whatever else gets a tab here.</summary>
public sealed class QuestsWindowController : FeatureWindowController
{
    public required IReadOnlyList<ATasksTab> Tabs { get; init; }

    /// <param name="context">The number of a tab, from 0 on. Anything else opens the first one.</param>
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
