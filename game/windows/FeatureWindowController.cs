namespace Game;

/// <summary>The window of a feature. Each opening counts as a visit there.</summary>
public abstract class FeatureWindowController : WindowControllerExtended
{
    /// <summary>The feature whose visits are counted; none for a window that belongs to no feature.</summary>
    public string FeatureID { get; init; } = "";

    protected override void PrepareToOpenWindow(object? context)
    {
        base.PrepareToOpenWindow(context);
        if (FeatureID != "") SaveData.AppData.RecordFeatureVisit(FeatureID);
    }
}

/// <inheritdoc/>
public abstract class FeatureWindowController<TContext> : WindowControllerExtended<TContext> where TContext : class;
