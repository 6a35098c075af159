namespace Framework;

/// <summary>
/// Evaluates a condition each time the object of this component is activated. If the condition is false or missing, the object is
/// deactivated again.
/// </summary>
public sealed class ConditionalDisabler : Component
{
    public ICondition? EnabledIfTrue { get; init; }

    protected override void OnEnabled() => Apply();

    protected override void OnStarted() => Apply();

    void Apply() => Object.Active = EnabledIfTrue?.Evaluate() == true;
}

/// <summary>
/// Evaluates a condition once, when the object of this component is activated for the first time. If the condition is false, the object is
/// deactivated again.
/// </summary>
public sealed class CreationConditionEnabler : Component
{
    public required ICondition Condition { get; init; }

    protected override void OnCreated() => Object.Active = Condition.Evaluate();
}

/// <summary>Activates or deactivates an object by the result of a condition, each time this view is shown.</summary>
public sealed class OnShowConditionEnabler : BaseParentViewBehaviour
{
    public required ICondition Condition { get; init; }
    public required SceneObject ObjectToEnable { get; init; }

    protected override void OnShow()
    {
        base.OnShow();
        ObjectToEnable.Active = Condition.Evaluate();
    }
}
