namespace Game;

/// <summary>The parent of views that belong to no screen or window. They are visible while its object is active.</summary>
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
