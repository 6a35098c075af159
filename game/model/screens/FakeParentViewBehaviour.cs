namespace Game;

/// <summary>
/// The parent of views that belong to no screen or window. The views are visible while the object of this component is active.
/// </summary>
public sealed class FakeParentViewBehaviour : BaseParentViewBehaviour
{
    protected override void OnEnabled()
    {
        base.OnEnabled();
        OnShowView();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        OnHideView();
    }
}
