namespace Game;

/// <summary>A tutorial: its start conditions and its steps.</summary>
public abstract class ATutorialStepList : DataAsset
{
    /// <summary>The name under which the steps of the tutorial are reported to analytics. If it is empty, they are not reported.</summary>
    public string AnalyticsID { get; init; } = "";

    /// <summary>The conditions that must all be met before the tutorial can start.</summary>
    public IReadOnlyList<ICondition> StartConditions { get; init; } = [];

    public virtual bool IsReadyToStart() => StartConditions.All(static condition => condition.Evaluate());
}

/// <inheritdoc/>
public abstract class ATutorialStepList<TStep> : ATutorialStepList where TStep : ATutorialStep
{
    public IReadOnlyList<TStep> Steps { get; init; } = [];
}
