namespace Game;

/// <summary>A window that can belong to a feature of the game. Each opening then counts as a visit of that feature.</summary>
public abstract class FeatureWindowController : WindowControllerExtended
{
    /// <summary>
    /// The ID of the game feature that this window shows, such as the quests; an empty string for none. Each opening of the window is
    /// counted as a visit to that feature.
    /// </summary>
    public string FeatureID { get; init; } = "";

    protected override void PrepareToOpenWindow(object? context)
    {
        base.PrepareToOpenWindow(context);
        if (FeatureID != "") SaveData.AppData.RecordFeatureVisit(FeatureID);
    }
}

/// <inheritdoc/>
public abstract class FeatureWindowController<TContext> : WindowControllerExtended<TContext> where TContext : class;
