namespace Framework;

/// <summary>Whenever its object is switched on, that stays on only if the condition holds. Without one it goes off.</summary>
public sealed class ConditionalDisabler : Component
{
    public ICondition? EnabledIfTrue { get; init; }

    protected override void OnEnabled() => Decide();

    protected override void OnStarted() => Decide();

    void Decide() => Object.Active = EnabledIfTrue?.Evaluate() == true;
}

/// <summary>Decides once whether its object is on.</summary>
public sealed class CreationConditionEnabler : Component
{
    public required ICondition Condition { get; init; }

    protected override void OnCreated() => Object.Active = Condition.Evaluate();
}

/// <summary>Decides whether an object is on each time its view is shown.</summary>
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
