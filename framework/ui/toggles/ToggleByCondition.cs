using Framework.Values.Conditions;
using Framework.View;

namespace Framework.Ui.Toggles;

/// <summary>Sets a toggle by a condition each time its view is shown.</summary>
public sealed class ToggleByCondition : AViewBehaviour
{
    public required AToggleableBehaviour Toggle { private get; init; }
    public required ICondition Condition { private get; init; }

    protected override void OnShow() => Toggle.State = Condition.Evaluate();
}
