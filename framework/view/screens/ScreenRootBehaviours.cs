using Engine;
using Framework.Values.Extensions;

namespace Framework.View.Screens;

/// <summary>For roots of a screen's scene that do not stand below its controller: joins them to the screen's view tree.</summary>
public class ScreenRootParentBehaviour : BaseParentViewBehaviour, IRootParentBehaviour
{
    protected override void OnCreated()
    {
        base.OnCreated();
        ScreenDetail.FindController(Object.Scene!)?.LinkViewBehavior(this);
    }
}

/// <summary>Makes its canvas invisible and deaf while the screen is hidden.</summary>
public sealed class ScreenRootCanvasBehaviour : ScreenRootParentBehaviour
{
    public override void OnShowView(IParentViewBehaviour? parentView = null)
    {
        base.OnShowView(parentView);
        Follow(shown: true);
    }

    public override void OnHideView(IParentViewBehaviour? parentView = null)
    {
        base.OnHideView(parentView);
        Follow(shown: false);
    }

    void Follow(bool shown)
    {
        var group = Object.GetOrAddComponent<CanvasGroup>();
        (group.Alpha, group.Interactable, group.BlocksPointer) = (shown ? 1 : 0, shown, shown);
        Object.GetOrAddComponent<UiRaycaster>().Enabled = shown;
    }
}

/// <summary>Switches its object off while the screen is hidden.</summary>
public sealed class ScreenRootDeactivateBehaviour : ScreenRootParentBehaviour
{
    public override void OnShowView(IParentViewBehaviour? parentView = null)
    {
        base.OnShowView(parentView);
        Object.Active = true;
    }

    public override void OnHideView(IParentViewBehaviour? parentView = null)
    {
        base.OnHideView(parentView);
        Object.Active = false;
    }
}
