namespace Game;

/// <summary>For views outside of every screen and window: they are shown as long as its object is active.</summary>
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
