namespace Game;

/// <summary>A window that can belong to a feature of the game. Each opening then counts as a visit of that feature.</summary>
public abstract class FeatureWindowController : WindowControllerExtended
{
    /// <summary>The feature whose visits this window counts, or an empty string if the window belongs to no feature.</summary>
    public string FeatureID { get; init; } = "";

    protected override void PrepareToOpenWindow(object? context)
    {
        base.PrepareToOpenWindow(context);
        if (FeatureID != "") SaveData.AppData.RecordFeatureVisit(FeatureID);
    }
}

/// <inheritdoc/>
public abstract class FeatureWindowController<TContext> : WindowControllerExtended<TContext> where TContext : class;
