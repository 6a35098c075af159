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

/// <inheritdoc cref="WindowControllerExtended{TContext}"/>
public abstract class FeatureWindowController<TContext> : FeatureWindowController where TContext : class
{
    /// <summary>What the window was opened with.</summary>
    public TContext? Context { get; private set; }

    protected sealed override void PrepareToOpenWindow(object? context)
    {
        base.PrepareToOpenWindow(context);
        Context = context as TContext;
        if (Context != null) PrepareToOpenWindow(Context);
        else CloseWindowImmediately();
    }

    protected abstract void PrepareToOpenWindow(TContext context);
}
